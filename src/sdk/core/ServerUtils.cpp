#include "sdk/core/ServerUtils.h"

#include "engine/base/Format.h"
#include "sdk/core/CoreConstants.h"
#include "sdk/core/CoreSDK.h"

namespace sdk {

std::string ServerUtils::GetDefaultUserAgentString() {
    const std::string system = CoreSDK::GetOsVersion();
    return engine::Format("KorvaneSDK/{0} Velmora/1 Version/{1}{2}{3}", CoreConstants::CORE_VERSION,
                          CoreSDK::ApplicationVersion(), system.empty() ? "" : " ", system);
}

}  // namespace sdk
