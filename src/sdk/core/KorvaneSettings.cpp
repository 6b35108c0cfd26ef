#include "sdk/core/KorvaneSettings.h"

#include "core/util/Settings.h"

namespace sdk {

NAMES(AndroidStore, GooglePlay, Amazon)
NAMES(EmulatePlatform, None, Android, IOS, Facebook, Amazon, Web)
FIELDS(KorvaneSettings, isProduction, applicationId, stringApplicationId, androidStore,
       emulatePlatform, iosUrlSchemes, androidUrlSchemes, accountServerUrl, accountTestServerUrl,
       analyticsServerUrl, supportServerUrl, accountPassPhrase, accountVector,
       isAutoSessionManagementEnabled, interSessionTime, initialEventTimerOffset,
       maxEventTimerOffset, googleClientId, isAppleAuthEnabled, isGoogleAuthAndroidEnabled,
       isGoogleAuthIosEnabled, isGameCenterAuthEnabled, isGooglePlayAuthEnabled, contentServerUrl)
FIELDS(KorvaneSettings::SettingsData::Google, clientID)
FIELDS(KorvaneSettings::SettingsData::Platform, schemes)
FIELDS(KorvaneSettings::SettingsData, id, bundleID, stringID, android, ios, google)

KorvaneSettings& KorvaneSettings::Instance() {
    return core::Settings::Get<KorvaneSettings>();
}

void KorvaneSettings::UpdateSettings(const SettingsData& data) {
    applicationId = data.id;
    stringApplicationId = data.stringID;
    googleClientId = data.google.clientID;
    androidUrlSchemes = data.android.schemes;
    iosUrlSchemes = data.ios.schemes;
}

}  // namespace sdk
