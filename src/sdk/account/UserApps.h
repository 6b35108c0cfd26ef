#pragma once

#include "sdk/account/IUserAppsService.h"

namespace sdk {

class UserAppsAndroidService : public IUserAppsService {
public:
    static constexpr const char* ANDROID_STORE_LINK_FMT = "market://details?id={0}";

    bool IsAppInstalled(const UserApplicationData& app) const override;
    void OpenApp(const UserApplicationData& app) override;
};

// iOS doesn't say what is installed.
class UserAppsIosService : public IUserAppsService {
public:
    static constexpr const char* IOS_URL_SCHEME_FMT = "korvane{0}";

    bool IsAppInstalled(const UserApplicationData&) const override { return true; }
    void OpenApp(const UserApplicationData& app) override;
};

// Everywhere else the store has a page on the web.
class UserAppsEditorService : public IUserAppsService {
public:
    static constexpr const char* GOOGLE_PLAY_STORE_LINK_FMT =
        "https://play.google.com/store/apps/details?id={0}";

    bool IsAppInstalled(const UserApplicationData&) const override { return false; }
    void OpenApp(const UserApplicationData& app) override;
};

}  // namespace sdk
