/*
 * Builds the concrete parts of the account service for a desktop. The factory has no state: each
 * call makes a new object and hands it over to the caller.
 */
#include "sdk/account/KorvaneIdFactory.h"

#include "sdk/account/KorvaneIdAnalyticsImpl.h"
#include "sdk/account/UserApps.h"
#include "sdk/core/KorvaneSettings.h"
#include "sdk/logins/SocialLoginFactories.h"
#include "sdk/overlay/KorvaneIdOverlay.h"

namespace sdk {

// The storage reads its file in its constructor, so it comes back already filled. Two made with
// the same flag would hold separate copies and write over each other's file.
std::unique_ptr<KorvaneIdLocalStorage> KorvaneIdFactory::CreateLocalStorage(bool isProduction) {
    return std::make_unique<KorvaneIdLocalStorage>(isProduction);
}

// The address is copied here; a server already made doesn't follow later changes of the settings.
std::unique_ptr<KorvaneIdServer> KorvaneIdFactory::CreateServer(std::int16_t applicationId) {
    return std::make_unique<KorvaneIdServer>(KorvaneSettings::Instance().AccountServer(),
                                             applicationId);
}

std::unique_ptr<IKorvaneIdOverlayFactory> KorvaneIdFactory::CreateOverlayFactory() {
    return std::make_unique<KorvaneIdOverlayFactory>();
}

// A desktop has none of the maker's other games.
std::unique_ptr<IUserAppsService> KorvaneIdFactory::CreateUserAppsService() {
    return std::make_unique<UserAppsEditorService>();
}

// A desktop offers what an Android phone does.
std::unique_ptr<ISocialLoginFactory> KorvaneIdFactory::CreateSocialLoginFactory() {
    return std::make_unique<AndroidSocialLoginService>();
}

std::unique_ptr<IKorvaneIdAnalytics> KorvaneIdFactory::CreateAnalyticsService() {
    return std::make_unique<KorvaneIdAnalyticsImpl>();
}

}  // namespace sdk
