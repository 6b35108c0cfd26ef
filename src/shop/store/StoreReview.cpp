/*
 * Chooses between a web page and the rating flow inside the game, by the store's name and the
 * game's settings.
 */
#include "shop/store/StoreReview.h"

#include "core/util/Settings.h"
#include "engine/base/Device.h"
#include "settings/DeploymentSettings.h"
#include "settings/GameSettings.h"
#include "shop/store/Store.h"

namespace shop {

// Null in two cases: the settings for this platform want the page, or no InApp was set. Callers
// treat both alike.
static StoreReview* FindInApp() {
    const auto& settings = core::Settings::Get<settings::GameSettings>();
    const bool isOnPage = Store::Current().Name() == "AppleAppStore"
                              ? settings.redirectToStoreInsteadInAppReviewIOS
                              : settings.redirectToStoreInsteadInAppReviewAndroid;
    return isOnPage ? nullptr : StoreReview::InApp;
}

void StoreReview::Prepare() {
    if (StoreReview* store = FindInApp()) {
        store->RequestInAppReview();
    }
}

void StoreReview::Ask() {
    const auto& links = settings::DeploymentSettings::Get();
    // Asked first, since FindInApp would apply the Android setting to Amazon's store too.
    if (Store::Current().Name() == "AmazonApps") {
        engine::Device::OpenLink(links.webSiteLink);
    } else if (StoreReview* store = FindInApp()) {
        store->LaunchInAppReviewFlow();
    } else {
        engine::Device::OpenLink(links.storeLink);
    }
}

}  // namespace shop
