#pragma once

#include <cstdint>
#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "core/types/OthersText.h"
#include "engine/base/Event.h"
#include "net/social/SocialNetwork.h"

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
        int InGameFriends = 0;
        int TotalFriends = 0;
    };
    static const std::optional<UserInfo>& User();  // once it has come

    struct FriendInfo {
        std::string Id;
        core::OthersName Name;
        // What the network says of them; of neighbours, that they live in town.
        core::OthersText About;
        std::string PictureUrl;
        bool PictureIsSilhouette = false;  // they have shown nobody their face
    };
    using Friends = std::vector<FriendInfo>;

    static inline engine::Event<bool> OnFbLogin;  // the next result alone: whether it worked
    static inline engine::Event<> OnFbLogout;
    static inline engine::Event<UserInfo> OnUserInfoReady;
    static inline engine::Event<> OnCallFbReminder;  // the player would rather sign in later

    // The next list alone; null: the network doesn't tell.
    static inline engine::Event<const std::optional<Friends>&> OnFacebookFriendsReady;
    static inline engine::Event<const Friends&> OnFacebookInvitableFriendsReady;

    // From where the player logs in, for the reports; empty: nothing is reported.
    static inline std::string Source;

    static void InitFbSdk();
    static bool IsFacebookLoggedIn();
    static std::string GetUserId();
    static std::string GetAccessToken();

    static void LoginToFbWithInternetChecking(FbLoginRewardedType rewardedType);
    static void LoginToFbWithInternetCheckingWithoutWindow(FbLoginRewardedType rewardedType);
    static void LoginToFbWithoutWindow();
    static void GiveUpLogin();  // the player doesn't wait for an answer any longer
    static void FacebookLogout();

    // Does it once the player has signed in, and has them asked to. Whoever doesn't sign in this
    // time has wanted nothing.
    static void DoSignedIn(std::function<void()> action);
    static void ClearInternalFbCallBack();

    static void SendUserProfile();  // asks for it

    // For the network's statistics, whoever is signed in.
    static void LogAppEvent(const std::string& name,
                            const engine::Json& parameters = engine::Json::Object());
    static void LogPurchase(float amount, const std::string& currency,
                            const engine::Json& parameters);

    // Whether the network may say who the player's friends are; if not, it is asked once more.
    static void CheckPermissions(std::function<void(bool)> callback);

    // --- friends: those who play this game too

    // Each of these asks for a list or has it already, and the event above tells it. Nothing
    // happens to who isn't signed in.
    static void FacebookGetFriendsList();
    static void GetFbFriends();  // anew
    static void FacebookGetInvitableFriends();

    static int GetFacebookFriendsCount();  // as last heard, and asks anew; -1: isn't signed in
    static const FriendInfo* GetUserDataById(const std::string& id);  // null: no friend

    // These have the player sign in first.
    static void TryOpenInviteFriends();
    static void TryOpenAskLives();
    static void TryOpenSendLives();

    // The network's own window; `callback` hears whether anybody was invited, and may be null.
    static void InviteFriends(std::function<void(bool isSent)> callback = nullptr);

    // The same for a link; `callback` may be null. Who isn't signed in shares nothing.
    static void ShareLink(const std::string& link, std::function<void(bool isShared)> callback);
    static void PostPhoto(const std::filesystem::path& picture, const std::string& message,
                          std::function<void(bool isPosted)> callback);

    // Where the network has the picture of somebody; empty: there is no network.
    static std::string PictureAddress(const std::string& userId);

    // Who has invited the player, as the app requests with these ids say; empty: nobody.
    static std::string GetFBInviterId();
    static void GetFBRequestInfo(std::vector<std::string> requestsIds);

private:
    static void ForgetFriends();
    static void SendAppRequest(const net::SocialNetwork::AppRequest& request,
                               std::function<void(bool isCancelled, const std::string&)> ended);
    // Of whoever is signed in; an answer that comes after they have left is for nobody.
    static void AskGraph(const std::string& path,
                         std::function<void(const net::SocialNetwork::Answer&)> callback);
};

}  // namespace account
