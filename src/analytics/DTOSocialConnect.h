/*
 * Carries one step of a sign-in: with which service, what happened and where it was begun. The
 * constants are the words for the three string fields, and the base parameters are inherited.
 */
#pragma once

#include <cstdint>
#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// One step of signing in somewhere.
struct DTOSocialConnect : AnalyticsBaseParameters {
    static constexpr const char* SOCIAL_TYPE_FACEBOOK = "Facebook";
    static constexpr const char* SOCIAL_TYPE_KORVANEID = "KorvaneID";

    // One sign-in takes several objects: first a login_start, then one of the other three for how
    // it ended.
    static constexpr const char* ACTION_LOGIN_START = "login_start";
    static constexpr const char* ACTION_LOGIN_COMPLETED = "login_completed";
    static constexpr const char* ACTION_LOGIN_DECLINED = "login_declined";
    static constexpr const char* ACTION_LOGIN_FAILED = "login_failed";

    static constexpr const char* SOURCE_SETTINGS_WINDOW = "SettingsWindow";
    static constexpr const char* SOURCE_KORVANEID_POPUP = "KorvaneIdPopup";
    static constexpr const char* SOURCE_PROFILE_POPUP = "ProfilePopup";
    static constexpr const char* SOURCE_FACEBOOK_SIGN_IN_REMINDER_POPUP =
        "FacebookSignInReminderPopup";
    static constexpr const char* SOURCE_MAIN_SCENE = "MainScene";
    static constexpr const char* SOURCE_SHARING = "Sharing";

    // Plain strings, so the compiler won't notice a wrong word; take them from SOCIAL_TYPE_,
    // ACTION_ and SOURCE_ above.
    std::string socialType;
    std::string action;
    std::string source;          // where the player began it
    std::int64_t korvaneId = 0;  // 0: a guest
};

}  // namespace analytics
