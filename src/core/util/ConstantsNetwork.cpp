#include "core/util/ConstantsNetwork.h"

#include "core/settings/DeploymentSettings.h"
#include "core/settings/ResourceManager.h"

namespace core {

std::string ConstantsNetwork::GetBaseURL() {
    return ResourceManager::GetGeneralSettings().GetBaseURL();
}

const std::string& ConstantsNetwork::GetServerKeyBytes() {
    return DeploymentSettings::Get().serverKey;
}

}  // namespace core
