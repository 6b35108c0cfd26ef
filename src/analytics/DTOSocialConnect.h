#pragma once

#include <cstdint>
#include <string>

namespace analytics {

// One step of signing in somewhere.
struct DTOSocialConnect {
    std::string socialType;      // "KorvaneID", "Facebook"
    std::string action;          // "login_start", "login_completed"
    std::string source;          // where the player began it
    std::int64_t korvaneId = 0;  // 0: a guest
};

}  // namespace analytics
