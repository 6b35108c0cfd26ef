/*
 * Picks the version out of the system's name. The pattern wants a dot, so "Android OS 9" doesn't
 * match and comes back whole.
 */
#include "net/platform/AndroidUtils.h"

#include "engine/base/Device.h"
#include "engine/base/Regex.h"

namespace net {

std::string AndroidUtils::GetAndroidOSVersion() {
    static const engine::Regex version(R"(Android OS (\d+\.\d+(\.\d+)?))");
    std::string system = engine::Device::System();
    auto match = version.Search(system);
    return match ? match->groups[1] : system;
}

}  // namespace net
