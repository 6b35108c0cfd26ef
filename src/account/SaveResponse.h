#pragma once

#include <memory>
#include <string>

#include "game/save/SaveUserData.h"
#include "net/gameserver/BaseServerResponse.h"

namespace account {

// The answer to a save that is fetched, and to one that is sent: that has the date alone.
class SaveResponse : public net::BaseServerResponse {
    REFLECTED(net::BaseServerResponse)

    struct SaveResponceData {
        REFLECTED()
        std::shared_ptr<game::SaveUserData> state;  // null when the server has none
        std::string date;                           // of the server's save
        std::string ts;                             // what time it is there, in milliseconds
        bool debug = false;
        bool qa = false;
        bool uls = false;  // the server wants the local save to be kept
        bool uss = false;  // ... its own to be taken
    };

    SaveResponceData data;

    void Read(const engine::Json& reply);
};

}  // namespace account
