/*
 * Forwards to the settings that hold the server's address and key.
 */
#include "settings/ConstantsNetwork.h"

#include "core/util/Settings.h"
#include "settings/DeploymentSettings.h"
#include "settings/GeneralSettings.h"

namespace settings {

// Empty when the current environment has no address in the list.
std::string ConstantsNetwork::GetBaseURL() {
    return core::Settings::Get<GeneralSettings>().GetBaseURL();
}

const std::string& ConstantsNetwork::GetServerKeyBytes() {
    // Throws when DeploymentSettings lacks its keys.
    return settings::DeploymentSettings::Get().serverKey;
}

}  // namespace settings
