#include "account/SaveResponse.h"

namespace account {

FIELDS(SaveResponse::SaveResponceData, date, ts, debug, qa, uls, uss)
FIELDS(SaveResponse, data)

void SaveResponse::Read(const engine::Json& reply) {
    data.state = game::SaveUserData::Read(reply["data"]["state"]);
}

}  // namespace account
