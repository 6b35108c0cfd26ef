#pragma once

#include <string>

#include "sdk/account/AccountRequests.h"

namespace sdk {

// Who somebody is in the Game Center, signed in the new way and, where that worked, in the old one.
struct GameCenterCredentials {
    REFLECTED()
    std::string displayName;
    GameCenterSignature teamPlayerSignature;
    GameCenterSignature playerSignatureDeprecated;
};

}  // namespace sdk
