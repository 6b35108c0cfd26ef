#include "core/util/ConstantsNetwork.h"

#include "core/settings/DeploymentSettings.h"

namespace core {

const std::string& ConstantsNetwork::GetServerKeyBytes() {
    return DeploymentSettings::Get().serverKey;
}

}  // namespace core
