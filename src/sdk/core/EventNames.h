#pragma once

#include <string_view>

namespace sdk {

// Events that the SDK sends itself. No other event may be called like one of them.
struct EventNames {
    static constexpr const char* APP_OPEN = "AppOpen";
    static constexpr const char* SESSION_STARTED = "SessionStarted";
    static constexpr const char* SESSION_FINISHED = "SessionFinished";
    static constexpr const char* LEVEL_ATTEMPT = "EventsLevelAttempts";
    static constexpr const char* PRODUCT_MOVEMENT = "EventsProductMovement";
    static constexpr const char* PURCHASE = "Purchase";

    static bool IsForbiddenEventName(std::string_view name);
};

}  // namespace sdk
