#include "account/FacebookActions.h"
#include "account/GameServer.h"
#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "settings/ConstantsNetwork.h"
#include "settings/GameSettings.h"
#include "ui/windows/UIMainController.h"

// The friends of whoever has signed in to the social network, and what the player wants of them.

namespace account {

using engine::Json;
using net::SocialNetwork;
using Friends = FacebookActions::Friends;

namespace {

struct KnownFriends {
    Friends playing;
    Friends invitable;  // who don't play yet
};

KnownFriends& Known() {
    static KnownFriends known;
    return known;
}

}  // namespace

static const engine::BeginAnew facebookFriends([] {
    Known() = {};
    FacebookActions::OnFacebookFriendsReady.Clear();
    FacebookActions::OnFacebookInvitableFriendsReady.Clear();
});

void FacebookActions::ForgetFriends() {
    Known() = {};
}

// --- the lists

static std::optional<Friends> ParseFriends(const SocialNetwork::Answer& answer) {
    if (!answer.error.empty() || !answer.data.Has("data")) {
        return std::nullopt;
    }
    Friends friends;
    for (const Json& one : answer.data["data"].GetItems()) {
        const Json& picture = one["picture"]["data"];
        friends.push_back({one["id"].Text(), one["name"].Text(), one["about"].Text(),
                           picture["url"].Text(), picture["is_silhouette"].Bool()});
    }
    return friends;
}

void FacebookActions::FacebookGetFriendsList() {
    if (!IsFacebookLoggedIn()) {
        return;
    }
    if (Known().playing.empty()) {
        GetFbFriends();
    } else {
        OnFacebookFriendsReady.RaiseLast(Known().playing);
    }
}

// Friends may have sent something too.
void FacebookActions::GetFbFriends() {
    AskGraph("/me/friends?fields=id,name,picture.width(128).height(128)",
             [](const SocialNetwork::Answer& answer) {
                 const std::optional<Friends> friends = ParseFriends(answer);
                 Known().playing = friends.value_or(Friends());
                 GameServer::Instance().EnableAutoChecker(
                     settings::ConstantsNetwork::AUTO_CHECKER_DEFAULT_INTERVAL);
                 OnFacebookFriendsReady.RaiseLast(friends);
             });
}

void FacebookActions::FacebookGetInvitableFriends() {
    if (!Known().invitable.empty()) {
        OnFacebookInvitableFriendsReady.RaiseLast(Known().invitable);
        return;
    }
    AskGraph("/me/invitable_friends?limit=100&fields=id,name,picture.width(128).height(128)",
             [](const SocialNetwork::Answer& answer) {
                 Known().invitable = ParseFriends(answer).value_or(Friends());
                 OnFacebookInvitableFriendsReady.RaiseLast(Known().invitable);
             });
}

int FacebookActions::GetFacebookFriendsCount() {
    if (!IsFacebookLoggedIn()) {
        return -1;
    }
    GetFbFriends();
    return static_cast<int>(Known().playing.size());
}

const FacebookActions::FriendInfo* FacebookActions::GetUserDataById(const std::string& id) {
    return engine::FindIn(Known().playing, id, &FriendInfo::Id);
}

// --- what the player wants of them

static void OpenPopup(const char* name) {
    if (ui::UIBaseWindow* popup = ui::UIMainController::FindWindow(name)) {
        popup->OpenWindow();
    }
}

void FacebookActions::TryOpenAskLives() {
    DoSignedIn([] { OpenPopup(core::UIConstants::POPUP_ASK_LIVES); });
}

void FacebookActions::TryOpenSendLives() {
    DoSignedIn([] { OpenPopup(core::UIConstants::POPUP_SEND_LIVES); });
}

void FacebookActions::TryOpenInviteFriends() {
    DoSignedIn([] {
        using Settings = settings::GameSettings::InviteFriendsSettings;
        const Settings& settings =
            core::Settings::Get<settings::GameSettings>().inviteFriendsSettings;
        if (!settings.enableInviteFriends) {
            return;
        }
        if (settings.inviteType == Settings::InviteType::native_invite_dialogue) {
            InviteFriends();
        } else {
            engine::Log::Error("Only the network's own window can invite friends");
        }
    });
}

// Whoever plays already isn't offered. Who comes along at once is a friend from now on.
void FacebookActions::InviteFriends(std::function<void(bool isSent)> callback) {
    constexpr int MostRecipients = 10;
    SocialNetwork::AppRequest request{
        .message = core::Language::Get("FacebookInviteFriends", "Facebook"),
        .title = core::Language::Get("Invite.Title", "Facebook"),
        .maxRecipients = MostRecipients};
    for (const FriendInfo& one : Known().playing) {
        request.excluded.push_back(one.Id);
    }
    SendAppRequest(request, [callback](bool isCancelled, const std::string& answer) {
        engine::Log::Info("Invited friends: {0}", answer);
        if (!isCancelled) {
            Known().invitable.clear();
            GetFbFriends();
        }
        if (callback) {
            callback(!isCancelled);
        }
    });
}

}  // namespace account
