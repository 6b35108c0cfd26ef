#include "social/RequestData.h"

#include "game/save/SavePart.h"
#include "social/RequestsManager.h"

namespace social {

FIELDS(RequestData::SRequest, index, pack, prod)
FIELDS(RequestData::Taken, gift, given, received)
FIELDS(RequestData, requests, taken)

static const game::SavePart<RequestData> requestData("requestData");

void RequestData::Apply() {
    if (RequestsManager* manager = RequestsManager::Instance()) {
        manager->FillRequests(requests);
    }
}

}  // namespace social
