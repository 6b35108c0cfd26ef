#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/save/SaveUserData.h"
#include "net/gameserver/GameServerPostRequest.h"

namespace account {

// The save on its way to the server. It becomes a text when it leaves: one that had to wait takes
// along what has happened since.
class SaveRequest : public net::JSONUtilityData {
    REFLECTED()

    std::shared_ptr<game::SaveUserData> state;
    game::SaveText text;  // of `state`, if it leaves at once and somebody has made it already
    std::vector<std::string> payments;
    std::string lang;           // "en"
    std::int64_t previous = 0;  // the date of the server's save that this one goes on from

    std::string ToString() const override;
};

}  // namespace account
