/*
 * Hands out the deployment's keys and links, and stops whoever asks when a key that the game can't
 * do without is missing.
 */
#include "settings/DeploymentSettings.h"

#include <stdexcept>

#include "core/util/Settings.h"

namespace settings {

FIELDS(DeploymentSettings, serverKey, savePassPhrase, saveVector, linkSalt, storeLink, webSiteLink,
       socialPageLink, filmPageLink, photoPageLink, newsPageLink, privacyPolicyLink,
       crashReportsLink, supportEmail, adsServerLink, socialAppId, socialTestAppId, socialGroupId,
       socialAppLink, leaderboardLevelsIdAndroid)

const DeploymentSettings& DeploymentSettings::Get() {
    auto* settings = core::Settings::Find<DeploymentSettings>();
    // Tested on every call. The other fields, linkSalt and the links among them, may be empty, and
    // their users have to allow for that.
    if (!settings || settings->serverKey.empty() || settings->savePassPhrase.empty() ||
        settings->saveVector.empty()) {
        throw std::runtime_error("the game can't run without the keys in DeploymentSettings");
    }
    return *settings;
}

}  // namespace settings
