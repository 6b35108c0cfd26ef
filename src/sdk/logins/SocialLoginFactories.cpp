/*
 * Builds the list of sign-in services for Android, iOS and the editor. A service that needs a
 * platform kit is added when its setting is on and a build has supplied the kit's Make function.
 * The order of adding is the order of the buttons, so moving a line here moves a button.
 */
#include "sdk/logins/SocialLoginFactories.h"

#include "sdk/core/KorvaneDebug.h"
#include "sdk/core/KorvaneSettings.h"
#include "sdk/logins/AppleLogin.h"
#include "sdk/logins/FacebookLogin.h"
#include "sdk/logins/GoogleLogin.h"
#include "sdk/logins/GooglePlayLogin.h"

namespace sdk {

using Controllers = ISocialLoginFactory::Controllers;

// The caller passes the setting because Android and iOS each have their own. Without Make the
// service is left out silently, and calling an empty function would throw.
static void AddGoogle(Controllers& controllers, OverlayController& overlay, bool isEnabled) {
    if (isEnabled && IGoogleSignInClient::Make) {
        controllers.push_back(std::make_unique<GoogleLoginServiceController>(
            overlay, std::make_unique<GoogleSignInService>(
                         IGoogleSignInClient::Make(), KorvaneSettings::Instance().googleClientId)));
    }
}

// The caller has already checked the setting, so a missing Make means that the game asks for a
// service the build lacks. That is worth a message, and the other buttons still appear.
static void AddGooglePlay(Controllers& controllers, OverlayController& overlay) {
    if (!IGooglePlayGamesCommunicator::Make) {
        KorvaneDebug::LogDebug("ID",
                               "GooglePlayGamesCommunicator has not been found. Check "
                               "KorvaneSettings, please.");
        return;
    }
    controllers.push_back(std::make_unique<GooglePlayLoginServiceController>(
        overlay, std::make_unique<GooglePlayLoginService>(IGooglePlayGamesCommunicator::Make())));
}

Controllers AndroidSocialLoginService::CreateLoginControllers(OverlayController& overlay) {
    const KorvaneSettings& settings = KorvaneSettings::Instance();
    Controllers controllers;
    AddGoogle(controllers, overlay, settings.isGoogleAuthAndroidEnabled);
    if (settings.isGooglePlayAuthEnabled) {
        AddGooglePlay(controllers, overlay);
    }
    // Facebook needs no Make and no setting, since the game does the signing in. The list is
    // therefore never empty.
    controllers.push_back(std::make_unique<FacebookLoginServiceController>(overlay));
    return controllers;
}

Controllers IosSocialLoginService::CreateLoginControllers(OverlayController& overlay) {
    const KorvaneSettings& settings = KorvaneSettings::Instance();
    Controllers controllers;
    // The setting alone isn't enough: Make is called right below and has to be there.
    if (settings.isAppleAuthEnabled && IAppleAuthManager::Make) {
        controllers.push_back(std::make_unique<AppleLoginServiceController>(
            overlay, std::make_unique<AppleSignInService>(IAppleAuthManager::Make())));
    }
    controllers.push_back(std::make_unique<FacebookLoginServiceController>(overlay));
    AddGoogle(controllers, overlay, settings.isGoogleAuthIosEnabled);
    return controllers;
}

Controllers EditorSocialLoginService::CreateLoginControllers(OverlayController& overlay) {
    Controllers controllers;
    controllers.push_back(std::make_unique<FacebookLoginServiceController>(overlay));
    return controllers;
}

}  // namespace sdk
