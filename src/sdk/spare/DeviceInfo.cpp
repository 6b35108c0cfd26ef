/*
 * Reads a DeviceInfo from JSON text; text that doesn't parse gives nullopt instead of an empty
 * record.
 */
#include "sdk/spare/DeviceInfo.h"

namespace sdk {

FIELDS(DeviceInfo, DeviceId, Locale, Adid)

std::optional<DeviceInfo> DeviceInfo::Deserialize(const std::string& text) {
    const std::optional<engine::Json> json = engine::Json::Parse(text);
    if (!json) {
        return std::nullopt;
    }
    DeviceInfo info;
    engine::ReadRecord(info, *json);
    return info;
}

}  // namespace sdk
