#pragma once

#include <optional>
#include <string>

#include "engine/data/RecordJson.h"

namespace sdk {

// What a device says of itself in one text.
struct DeviceInfo {
    REFLECTED()
    std::string DeviceId;
    std::string Locale;
    std::string Adid;

    static std::optional<DeviceInfo> Deserialize(const std::string& text);  // null for none
};

}  // namespace sdk
