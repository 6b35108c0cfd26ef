#include "sdk/account/UserApps.h"

#include "engine/base/Device.h"
#include "engine/base/Format.h"
#include "sdk/core/CoreSDK.h"

namespace sdk {

bool UserAppsAndroidService::IsAppInstalled(const UserApplicationData& app) const {
    return CoreSDK::Device().IsAppInstalled(app.platformId);
}

void UserAppsAndroidService::OpenApp(const UserApplicationData& app) {
    if (IsAppInstalled(app)) {
        CoreSDK::Device().OpenInstalledApp(app.platformId, "");
    } else {
        engine::Device::OpenLink(engine::Format(ANDROID_STORE_LINK_FMT, app.platformId));
    }
}

void UserAppsIosService::OpenApp(const UserApplicationData& app) {
    CoreSDK::Device().OpenInstalledApp(app.platformId, engine::Format(IOS_URL_SCHEME_FMT, app.id));
}

void UserAppsEditorService::OpenApp(const UserApplicationData& app) {
    engine::Device::OpenLink(engine::Format(GOOGLE_PLAY_STORE_LINK_FMT, app.platformId));
}

}  // namespace sdk
