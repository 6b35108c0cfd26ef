#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Event.h"

namespace account {

enum class FbLoginRewardedType { None, RewardedCoins };

// The player's session with the social network. Its kit keeps it between two runs.
//
//     FacebookActions::Source = "ProfilePopup";
//     FacebookActions::OnFbLogin.Add(this, &ExamplePopup::ShowPortrait);
//     FacebookActions::LoginToFbWithInternetChecking(FbLoginRewardedType::None);
struct FacebookActions {
    struct UserInfo {
        std::string Id;
        std::string Gender;
        std::string FirstName;
        std::string LastName;
        std::string FullName;
        std::string Email;
        std::string Locale;
        std::string Birthday;
        int Age = 0;  // 0: unknown
        std::string AvatarUrl;
        std::string Hometown;
        int SocialTypeId = 1;
        // Awaits UIFriend: InGameFriends and TotalFriends; the profile is told once the friends are
        // there, and GetFacebookFriendsCount() says how many.
    };
    static const std::optional<UserInfo>& User();  // once it has come

    static inline engine::Event<bool> OnFbLogin;  // the next result alone: whether it worked
    static inline engine::Event<> OnFbLogout;
    static inline engine::Event<UserInfo> OnUserInfoReady;

    // From where the player logs in, for the reports; empty: nothing is reported.
    static inline std::string Source;

    static void InitFbSdk();
    static bool IsFacebookLoggedIn();
    static std::string GetUserId();
    static std::string GetAccessToken();

    static void LoginToFbWithInternetChecking(FbLoginRewardedType rewardedType);
    static void LoginToFbWithoutWindow();
    static void FacebookLogout();

    static void SendUserProfile();  // asks for it

    // Whether the network may say who the player's friends are; if not, it is asked once more.
    static void CheckPermissions(std::function<void(bool)> callback);

    // Who has invited the player, as the app requests with these ids say; empty: nobody.
    static std::string GetFBInviterId();
    static void GetFBRequestInfo(std::vector<std::string> requestsIds);
};

}  // namespace account
