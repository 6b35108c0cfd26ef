#include "social/RequestData.h"

#include <algorithm>

#include "game/save/SavePart.h"
#include "game/save/SaveUserData.h"
#include "game/save/TakenAlong.h"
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

// Each save of a player knows the presents that the game has put there, only a guest's were never
// seen elsewhere. What is being taken at this moment nobody gives a second time.
static void PutPresents(game::SaveUserData& left, game::SaveUserData& next,
                        game::TakenAlong::Left whose) {
    const RequestData& mine = left.Get<RequestData>();
    RequestData& other = next.Get<RequestData>();
    if (whose == game::TakenAlong::Left::Guests) {
        other.requests.insert(other.requests.end(), mine.requests.begin(), mine.requests.end());
    }
    for (const RequestData::Taken& one : mine.taken) {
        const bool isKnown = std::ranges::any_of(
            other.taken, [&one](const auto& known) { return known.gift.IsSame(one.gift); });
        if (!one.received && !isKnown) {
            other.taken.push_back(one);
        }
    }
}

static const game::TakenAlong presents("inbox", &PutPresents);

}  // namespace social
