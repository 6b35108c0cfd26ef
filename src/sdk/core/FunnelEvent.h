#pragma once

#include <optional>
#include <string>

#include "sdk/core/CustomParams.h"

namespace sdk {

// One step on the player's way through the windows of the account.
struct FunnelEvent {
    std::string place;
    std::string action;
    std::string triggerId;
    bool isRegistered = false;
    std::string triggerSource;  // empty: isn't told
    std::optional<bool> result;

    CustomParams ToCustomParams() const;
};

}  // namespace sdk
