#include "settings/ConstantsNetwork.h"

#include "settings/DeploymentSettings.h"
#include "settings/ResourceManager.h"

namespace settings {

std::string ConstantsNetwork::GetBaseURL() {
    return settings::ResourceManager::GetGeneralSettings().GetBaseURL();
}

const std::string& ConstantsNetwork::GetServerKeyBytes() {
    return settings::DeploymentSettings::Get().serverKey;
}

}  // namespace settings
