#include "sdk/core/CustomParams.h"

#include <algorithm>
#include <array>

#include "engine/base/Text.h"

namespace sdk {

using engine::Json;

template <class Value>
static Json WriteMap(const CustomParams::Map<Value>& map) {
    Json json = Json::Object();
    for (const auto& [name, value] : map) {
        json.Set(name, value);
    }
    return json;
}

Json CustomParams::AsJson() const {
    return Json::Object({{"mapLong", WriteMap(mapLong)},
                         {"mapDouble", WriteMap(mapDouble)},
                         {"mapString", WriteMap(mapString)}});
}

bool CustomParams::ContainsCaseIns(std::string_view key, std::span<const std::string_view> texts) {
    return std::ranges::any_of(
        texts, [&](std::string_view text) { return engine::Lower(text) == engine::Lower(key); });
}

bool CustomParams::HasForbiddenParameters() const {
    static constexpr std::array<std::string_view, 7> Forbidden{
        "gameuserid", "platform", "language", "advertisingid", "deviceid", "env", "ltv"};
    auto isForbidden = [](const auto& param) { return ContainsCaseIns(param.first, Forbidden); };
    return std::ranges::any_of(mapLong, isForbidden) ||
           std::ranges::any_of(mapDouble, isForbidden) ||
           std::ranges::any_of(mapString, isForbidden);
}

}  // namespace sdk
