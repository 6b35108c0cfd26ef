/*
 * Looks up the server's address in the general settings and its key in the deployment settings,
 * anew at each call, so nothing has to be set up here first.
 */
#include "net/gameserver/ConstantsNetwork.h"

#include "game/settings/DeploymentSettings.h"
#include "game/settings/ResourceManager.h"

namespace net {

std::string ConstantsNetwork::GetBaseURL() {
    return game::ResourceManager::GetGeneralSettings().GetBaseURL();
}

const std::string& ConstantsNetwork::GetServerKeyBytes() {
    return game::DeploymentSettings::Get().serverKey;
}

}  // namespace net
