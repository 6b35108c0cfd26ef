#pragma once

#include <cstdint>
#include <string>

#include "engine/base/Json.h"

namespace sdk {

// An event as it is sent. Only the native side knows what the three values hold.
struct EventJson {
    std::string eventName;
    std::int64_t eventTimeStamp = 0;  // when it happened, in seconds since 1970
    engine::Json systemData;
    engine::Json coreData;
    engine::Json eventData;

    std::string Write(std::int64_t currentTimeStamp) const;
};

// ... and as the native side keeps it.
struct EventData {
    std::string currentToken;  // of the account that it belongs to
    int order = 0;
    EventJson eventJson;

    static EventData Read(const std::string& text);
};

}  // namespace sdk
