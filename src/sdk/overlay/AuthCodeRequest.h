#pragma once

#include <optional>
#include <string>

#include "sdk/account/AuthLinkToken.h"
#include "sdk/account/KorvaneIdLocalStorage.h"

namespace sdk {

// A code is on its way to the player, who may close the game until it comes.
struct AuthCodeRequest {
    std::string email;
    std::string requestId;
    std::optional<AuthLinkToken> linkToken;
    std::uint32_t resendTime = 0;  // seconds until another code may be asked for

    static AuthCodeRequest From(const SavedCodeRequest& saved);
    SavedCodeRequest ToSavedCodeRequest() const;
};

}  // namespace sdk
