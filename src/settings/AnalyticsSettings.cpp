/*
 * Combines the switches in the asset with the kind of build that GeneralSettings tells. Both are
 * looked up on every call, so a change of test mode counts at once.
 */
#include "settings/AnalyticsSettings.h"

#include "core/util/Settings.h"
#include "settings/GeneralSettings.h"

namespace settings {

FIELDS(AnalyticsSettings::OstrelBackofficeSettings, updateTime, logEnable, urlTest, urlProd,
       authorizationTokenTest, authorizationTokenProd, encryptData)
FIELDS(AnalyticsSettings, disable, ostrelSettings)

static bool IsProduction() {
    return core::Settings::Get<GeneralSettings>().IsProductionBuild();
}

// A production build in server test mode is not for players: it still uses the production address
// and token, but encryptData and logEnable decide again.
static bool IsForPlayers() {
    return IsProduction() && !core::Settings::Get<GeneralSettings>().serverTestMode;
}

bool AnalyticsSettings::Disable() const {
    return disable && !IsProduction();
}

// Must choose by the same test as AuthorizationToken(), or a token would go to the wrong server.
const std::string& AnalyticsSettings::OstrelBackofficeSettings::url() const {
    return IsProduction() ? urlProd : urlTest;
}

const std::string& AnalyticsSettings::OstrelBackofficeSettings::AuthorizationToken() const {
    return IsProduction() ? authorizationTokenProd : authorizationTokenTest;
}

bool AnalyticsSettings::OstrelBackofficeSettings::EncryptData() const {
    return encryptData || IsForPlayers();
}

bool AnalyticsSettings::OstrelBackofficeSettings::LogEnable() const {
    return logEnable && !IsForPlayers();
}

}  // namespace settings
