#include "account/FacebookActions.h"

#include <algorithm>
#include <chrono>

#include "account/GameServer.h"
#include "account/friends/UIFacebookBackGround.h"
#include "account/friends/UIFacebookloginPopUp.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTOSocialConnect.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Log.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/save/TrackerData.h"
#include "net/gameserver/NetworkUtilities.h"
#include "net/social/SocialNetwork.h"
#include "sdk/account/KorvaneId.h"
#include "sdk/modules/RefferalsManager.h"
#include "settings/GameSettings.h"
#include "ui/windows/UILostConnectionPopup.h"
#include "ui/windows/UIMainController.h"

namespace account {

using analytics::DTOSocialConnect;
using engine::Json;
using engine::Log;
using net::SocialNetwork;

namespace {

struct Session {
    std::unique_ptr<SocialNetwork> network;  // null: there is none on this machine
    bool isLoggedIn = false;
    FbLoginRewardedType rewardedType = FbLoginRewardedType::None;  // until a login has worked
    int attempts = 0;               // to log in; what an earlier one says doesn't end the last
    std::function<void()> pending;  // what the player signs in for; may be null
    std::optional<FacebookActions::UserInfo> user;
    std::vector<std::string> inviters;
};

Session& TheSession() {
    static Session session;
    return session;
}

const std::vector<std::string> Permissions{"public_profile", "email", "user_friends"};

}  // namespace

static const engine::BeginAnew facebookSession([] {
    TheSession() = {};
    FacebookActions::OnFbLogin.Clear();
    FacebookActions::OnFbLogout.Clear();
    FacebookActions::OnUserInfoReady.Clear();
    FacebookActions::OnCallFbReminder.Clear();
    FacebookActions::Source.clear();
});

const std::optional<FacebookActions::UserInfo>& FacebookActions::User() {
    return TheSession().user;
}

bool FacebookActions::IsFacebookLoggedIn() {
    return TheSession().isLoggedIn;
}

std::string FacebookActions::GetUserId() {
    return IsFacebookLoggedIn() ? TheSession().network->UserId() : "";
}

std::string FacebookActions::GetAccessToken() {
    return IsFacebookLoggedIn() ? TheSession().network->AccessToken() : "";
}

std::string FacebookActions::PictureAddress(const std::string& userId) {
    constexpr int Size = 128;
    const SocialNetwork* network = TheSession().network.get();
    return network ? network->PictureAddress(userId, Size) : "";
}

void FacebookActions::AskGraph(const std::string& path,
                               std::function<void(const SocialNetwork::Answer&)> callback) {
    if (!IsFacebookLoggedIn()) {
        return;
    }
    TheSession().network->Get(path,
                              [callback, user = GetUserId()](const SocialNetwork::Answer& answer) {
                                  if (GetUserId() == user) {
                                      callback(answer);
                                  }
                              });
}

void FacebookActions::SendAppRequest(
    const SocialNetwork::AppRequest& request,
    std::function<void(bool isCancelled, const std::string&)> ended) {
    if (IsFacebookLoggedIn()) {
        TheSession().network->Send(request, std::move(ended));
    } else {
        ended(true, "");
    }
}

// Shows others something, in the name of whoever is signed in.
static void ShowOthers(const std::function<void(bool)>& callback,
                       const std::function<void(SocialNetwork&, std::function<void(bool)>)>& show) {
    const auto ended = [callback](bool isShown) {
        if (callback) {
            callback(isShown);
        }
    };
    if (FacebookActions::IsFacebookLoggedIn()) {
        show(*TheSession().network, ended);
    } else {
        ended(false);
    }
}

void FacebookActions::ShareLink(const std::string& link,
                                std::function<void(bool isShared)> callback) {
    ShowOthers(callback, [&](SocialNetwork& network, std::function<void(bool)> ended) {
        network.ShareLink(link, std::move(ended));
    });
}

void FacebookActions::PostPhoto(const std::filesystem::path& picture, const std::string& message,
                                std::function<void(bool isPosted)> callback) {
    ShowOthers(callback, [&](SocialNetwork& network, std::function<void(bool)> ended) {
        network.PostPhoto(picture, message, std::move(ended));
    });
}

// --- the start

static void FacebookOnInit() {
    Session& session = TheSession();
    if (!session.network->IsInitialized()) {
        Log::Warning("Problem starting Facebook API");
        return;
    }
    session.isLoggedIn = session.network->IsLoggedIn();
    session.network->ActivateApp();
    Log::Info("fb is logged in:{0}", session.isLoggedIn);
    if (session.isLoggedIn) {
        FacebookActions::OnFbLogin(true);  // whoever listens stays: it was no login
    }
}

void FacebookActions::InitFbSdk() {
    Session& session = TheSession();
    if (!session.network && SocialNetwork::Make) {
        session.network = SocialNetwork::Make();
        session.network->Initialize(&FacebookOnInit);
    }
}

// --- logging in

static void ReportLogin(const std::string& action) {
    if (FacebookActions::Source.empty()) {
        return;
    }
    const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount();
    analytics::AnalyticsController::Call(
        &analytics::ISocialHandler::DTOSocialConnect,
        {.socialType = DTOSocialConnect::SOCIAL_TYPE_FACEBOOK,
         .action = action,
         .source = FacebookActions::Source,
         .korvaneId = account && account->IsRegistered() ? account->Id() : 0});
}

static void GiveReward() {
    Session& session = TheSession();
    if (std::exchange(session.rewardedType, FbLoginRewardedType::None) ==
        FbLoginRewardedType::RewardedCoins) {
        game::Purse::Instance()->TryAddRewardFBCoins(
            core::Settings::Get<settings::GameSettings>().facebook_login_reward_coins);
    }
}

// Whoever waits for the player to sign in hears how it went; what they signed in for is done, or
// forgotten.
static void EndLogin(bool isLoggedIn) {
    const std::function<void()> pending = std::exchange(TheSession().pending, nullptr);
    FacebookActions::OnFbLogin.RaiseLast(isLoggedIn);
    if (isLoggedIn && pending) {
        pending();
    }
}

static void FacebookOnLogin(int attempt, bool isCancelled) {
    Session& session = TheSession();
    session.isLoggedIn = session.network->IsLoggedIn();
    if (!session.isLoggedIn && attempt != session.attempts) {
        return;  // the player has given that one up long ago
    }
    Log::Info("fb on login:{0}", session.isLoggedIn);
    ReportLogin(session.isLoggedIn ? DTOSocialConnect::ACTION_LOGIN_COMPLETED
                : isCancelled      ? DTOSocialConnect::ACTION_LOGIN_DECLINED
                                   : DTOSocialConnect::ACTION_LOGIN_FAILED);
    if (!session.isLoggedIn) {
        EndLogin(false);
        return;
    }
    GameServer::Instance().UpdateAccountData();
    GameServer::Instance().StartUpdater();
    GiveReward();
    FacebookActions::FacebookGetFriendsList();
    EndLogin(true);
    sdk::RefferalsManager::SaveUser(&sdk::User::fb, FacebookActions::GetUserId());
}

void FacebookActions::LoginToFbWithoutWindow() {
    if (SocialNetwork* network = TheSession().network.get()) {
        ReportLogin(DTOSocialConnect::ACTION_LOGIN_START);
        network->LogIn(Permissions, [attempt = ++TheSession().attempts](bool isCancelled) {
            FacebookOnLogin(attempt, isCancelled);
        });
    } else {
        EndLogin(false);
    }
}

void FacebookActions::LoginToFbWithInternetCheckingWithoutWindow(FbLoginRewardedType rewardedType) {
    TheSession().rewardedType = rewardedType;
    if (IsFacebookLoggedIn()) {
        return;
    }
    const int attempt = ++TheSession().attempts;
    net::NetworkUtilities::CheckInternetConnection([attempt](bool isConnected) {
        if (attempt != TheSession().attempts) {
            return;
        }
        if (isConnected) {
            LoginToFbWithoutWindow();
        } else {
            EndLogin(false);
            ui::UILostConnectionPopup::OpenPopupCheckConnectionFB(nullptr);
        }
    });
}

void FacebookActions::LoginToFbWithInternetChecking(FbLoginRewardedType rewardedType) {
    auto* behind = ui::Window<UIFacebookBackGround>();
    if (behind && !IsFacebookLoggedIn()) {
        behind->OpenWindow();
    }
    LoginToFbWithInternetCheckingWithoutWindow(rewardedType);
}

void FacebookActions::GiveUpLogin() {
    ++TheSession().attempts;
    EndLogin(false);
}

void FacebookActions::DoSignedIn(std::function<void()> action) {
    if (IsFacebookLoggedIn()) {
        action();
        return;
    }
    TheSession().pending = std::move(action);
    auto* question = ui::Window<UIFacebookloginPopUp>();
    if (question && !game::GameController::GetProgress().EverLoginToFacebook) {
        question->OpenWindowWithShowButton();
    } else {
        LoginToFbWithInternetChecking(FbLoginRewardedType::None);
    }
}

void FacebookActions::ClearInternalFbCallBack() {
    TheSession().pending = nullptr;
}

void FacebookActions::FacebookLogout() {
    Session& session = TheSession();
    if (session.network && session.network->IsInitialized()) {
        session.network->LogOut();
        session.isLoggedIn = false;
        session.user = std::nullopt;
        ForgetFriends();
        OnFbLogout();
    }
}

void FacebookActions::LogAppEvent(const std::string& name, const Json& parameters) {
    if (SocialNetwork* network = TheSession().network.get()) {
        network->LogAppEvent(name, parameters);
    }
}

void FacebookActions::LogPurchase(float amount, const std::string& currency,
                                  const Json& parameters) {
    if (SocialNetwork* network = TheSession().network.get()) {
        network->LogPurchase(amount, currency, parameters);
    }
}

static void FollowFacebook(bool isLoggedIn);

// Whoever listens hears of one login; the game wants to hear of all of them.
static void FollowNextLogin() {
    game::GameController* game = game::GameController::Instance();
    FacebookActions::OnFbLogin.RemoveAll(game);
    FacebookActions::OnFbLogin.Add(game, &FollowFacebook);
}

static void FollowFacebook(bool isLoggedIn) {
    FollowNextLogin();
    if (!isLoggedIn) {
        return;
    }
    Log::Info("The player has logged in to Facebook");
    game::GameController::GetProgress().EverLoginToFacebook = true;
    FacebookActions::SendUserProfile();
    game::Saved<game::TrackerData>().AddLogin();
    analytics::AnalyticsController::Call(&analytics::IEnterHandler::ConnectToFacebook,
                                         game::LevelLines::Instance()->GetMatch3Level());
}

static const game::StartStep followFacebook(game::GameStart::FollowFacebook, [](game::Start) {
    game::GameController& game = *game::GameController::Instance();
    if (FacebookActions::IsFacebookLoggedIn()) {
        game.GetProgress().EverLoginToFacebook = true;
    }
    FollowNextLogin();
    FacebookActions::OnFbLogout.RemoveAll(&game);
    FacebookActions::OnFbLogout.Add(&game, [] {
        analytics::AnalyticsController::Call(&analytics::IEnterHandler::DisconnectFacebook,
                                             game::LevelLines::Instance()->GetMatch3Level());
    });
});

// --- the profile

// "05/17/1990", "1990", or without a year.
static int AgeOf(const std::string& birthday) {
    static const engine::Regex year("[0-9]{4}");
    const auto match = year.Search(birthday);
    const auto today =
        std::chrono::floor<std::chrono::days>(core::DateTimeUtils::GetLocalDateTime());
    const int now = static_cast<int>(std::chrono::year_month_day(today).year());
    return match ? now - engine::ParseNumber<int>(match->groups[0]).value_or(now) : 0;
}

static FacebookActions::UserInfo ParseUserProfile(const Json& profile, int friends) {
    FacebookActions::UserInfo user{.Id = profile["id"].Text(),
                                   .Gender = profile["gender"].Text(),
                                   .FirstName = profile["first_name"].Text(),
                                   .LastName = profile["last_name"].Text(),
                                   .Email = profile["email"].Text(),
                                   .Locale = profile["locale"].Text(),
                                   .Birthday = profile["birthday"].Text(),
                                   .AvatarUrl = profile["picture"]["data"]["url"].Text(),
                                   .Hometown = profile["hometown"]["name"].Text(),
                                   .InGameFriends = friends,
                                   .TotalFriends = friends};
    user.FullName = user.FirstName + " " + user.LastName;
    user.Age = AgeOf(user.Birthday);
    return user;
}

// It is told once the friends are there too.
void FacebookActions::SendUserProfile() {
    AskGraph(
        "/me?fields=id,gender,first_name,last_name,email,hometown,picture.type(large),locale,"
        "birthday",
        [](const SocialNetwork::Answer& answer) {
            if (!answer.error.empty()) {
                return;
            }
            OnFacebookFriendsReady.AddLasting(
                [profile = answer.data, user = GetUserId()](const auto& friends) {
                    if (GetUserId() != user) {
                        return;  // they have left before their friends came
                    }
                    const int count = friends ? static_cast<int>(friends->size()) : 0;
                    TheSession().user = ParseUserProfile(profile, count);
                    OnUserInfoReady(*TheSession().user);
                });
            FacebookGetFriendsList();
        });
}

void FacebookActions::CheckPermissions(std::function<void(bool)> callback) {
    if (!IsFacebookLoggedIn()) {
        callback(false);
        return;
    }
    TheSession().network->Get("/me/permissions", [callback](const SocialNetwork::Answer& answer) {
        const Json::Items& all = answer.data["data"].GetItems();
        const auto friends = std::ranges::find_if(
            all, [](const Json& one) { return one["permission"].Text() == "user_friends"; });
        const bool isGranted = friends != all.end() && (*friends)["status"].Text() == "granted";
        callback(isGranted);
        if (!isGranted) {
            TheSession().network->LogIn(Permissions, [](bool) { GetFbFriends(); });
        }
    });
}

// --- who has invited the player

std::string FacebookActions::GetFBInviterId() {
    const std::vector<std::string>& inviters = TheSession().inviters;
    return inviters.empty() ? "" : inviters.front();
}

void FacebookActions::GetFBRequestInfo(std::vector<std::string> requestsIds) {
    for (const std::string& id : requestsIds) {
        AskGraph("/" + id, [](const SocialNetwork::Answer& answer) {
            std::vector<std::string>& inviters = TheSession().inviters;
            const std::string from = answer.data["from"]["id"].Text();
            const bool isInvitation = answer.data["data"].Text().find("inv") != std::string::npos;
            if (isInvitation && !from.empty() && std::ranges::count(inviters, from) == 0) {
                inviters.push_back(from);
            }
        });
    }
}

}  // namespace account
