#include "sdk/modules/ServerConfig.h"

#include "core/util/Settings.h"
#include "settings/GeneralSettings.h"

namespace sdk {

FIELDS(ServerConfig, hosts, signatureKey, isDebugModeEnabled)

std::string ServerConfig::Host() const {
    const auto environment =
        static_cast<std::size_t>(core::Settings::Get<settings::GeneralSettings>().environment);
    return environment < hosts.size() ? hosts[environment] : "";
}

}  // namespace sdk
