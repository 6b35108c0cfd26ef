#include "events/referrals/ReferralsController.h"

#include <algorithm>

#include "account/FacebookActions.h"
#include "account/GameServer.h"
#include "analytics/AnalyticsController.h"
#include "analytics/AnalyticsWords.h"
#include "analytics/DTOFriends.h"
#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/base/Text.h"
#include "engine/data/RecordJson.h"
#include "events/referrals/ReferralsData.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/save/SavePart.h"
#include "sdk/modules/RefferalsManager.h"
#include "sdk/modules/SmartShareManager.h"
#include "settings/ConstantsNetwork.h"
#include "settings/GeneralSettings.h"

namespace events {

using account::GameServer;
using analytics::AnalyticsController;
using core::Language;
using game::GameController;
using sdk::RefferalsManager;
using sdk::User;
using Reply = sdk::CoreServer::Reply;

FIELDS(ReferralsController, productPack, imageLink, titleKey, descriptionKey, bodyKey,
       shareSheetTitle)

// --- the player is somebody's friend

static void InitReferrals() {
    if (auto* referrals = core::Settings::Find<ReferralsController>()) {
        referrals->Init();
    }
}

// Who starts without a connection is known only after a login.
static const game::StartStep initReferrals(game::GameStart::InitReferrals, [](game::Start why) {
    InitReferrals();
    if (why == game::Start::First) {
        GameServer::Instance().OnLogin.AddLasting([](const auto&) { InitReferrals(); });
    }
});

void ReferralsController::Init() {
    RefferalsManager::Init(GameServer::Instance().GetActualId(),
                           [self = engine::Ref(this)](const std::string& referrerId) {
                               if (self && GameController::HasInstance()) {
                                   self->ReferrerReceiver(referrerId);
                               }
                           });
}

void ReferralsController::ReferrerReceiver(const std::string& referrerId) {
    RefferalsManager::MakeMyselfReferralTo(referrerId, [referrerId](const Reply&) {
        AnalyticsController::Call(&analytics::IReferralHandler::InvitationFriends,
                                  {.userIdInvitationSender = referrerId});
    });
    User profile = User::Changes();
    profile.name = GameController::GetUserInput("name");
    profile.aid =
        std::to_string(engine::ParseNumber<int>(GameController::GetUserInput("aid")).value_or(0));
    profile.pl = settings::ConstantsNetwork::GetPlatformType();
    profile.gv = core::Settings::Get<settings::GeneralSettings>().GetBuildNumber();
    profile.fb = account::FacebookActions::GetUserId();
    sdk::CoreServer::Instance().SaveUser(profile);
}

// --- the player's friends

void ReferralsController::ShareLink(const std::function<void(bool)>& callback) {
    const auto text = [this](const core::TextKey& key) {
        return Language::Get(key, shareSheetTitle);
    };
    sdk::SmartShareManager::ShareShortLink(
        text(bodyKey),
        {.title = text(titleKey), .imageUrl = imageLink, .description = text(descriptionKey)},
        callback);
}

void ReferralsController::LoadReferralsRequest(
    const std::function<void(const Friends*)>& callback) {
    RefferalsManager::ReferralList([self = engine::Ref(this), callback](const Reply& reply) {
        if (!self) {
            return;
        }
        Friends friends;
        if (reply.IsStatusOK()) {
            friends = self->ReadFriends(reply.data);
            self->UpdateReferralNotification(friends);
        }
        if (callback) {
            callback(reply.IsStatusOK() ? &friends : nullptr);
        }
    });
}

// The server may not have heard what was taken: it is told again, and the save is right.
ReferralsController::Friends ReferralsController::ReadFriends(const engine::Json& list) {
    Friends friends;
    for (const engine::Json& one : list.GetItems()) {
        User user;
        engine::ReadRecord(user, one);
        const int taken = game::Saved<ReferralsData>().Of(user.id).taken;
        if (taken > user.taken_score) {
            user.taken_score = taken;
            TellTaken(user);
        }
        if (user.taken_score < LastLevel()) {
            friends.push_back(user);
        }
    }
    return friends;
}

// Who has brought all gifts leaves the list.
void ReferralsController::TellTaken(const User& user) {
    if (user.taken_score < LastLevel()) {
        RefferalsManager::TakeReferral(user.id, user.taken_score, nullptr);
    } else {
        RefferalsManager::RemoveReferral(user.id, nullptr);
    }
}

void ReferralsController::UpdateReferralNotification(const Friends& friends) {
    const int gifts = static_cast<int>(productPack.ChildPacks().size());
    IsNewRewardAvalable = std::ranges::any_of(friends, [&](const User& user) {
        for (int i = 0; i < gifts; ++i) {
            if (IsAvalableGetReward(user, i)) {
                return true;
            }
        }
        return false;
    });
    OnReferralsNotificationReceived(IsNewRewardAvalable);
}

// --- gifts

bool ReferralsController::IsRewardReceived(const User& user, int packIndex) {
    return user.taken_score >= Reward(packIndex).Level();
}

bool ReferralsController::IsAvalableGetReward(const User& user, int packIndex) {
    return user.ref_score >= Reward(packIndex).Level() && !IsRewardReceived(user, packIndex) &&
           (packIndex == 0 || IsRewardReceived(user, packIndex - 1));
}

// The server hears of it with the next list, when the gift has arrived: where the game is ended
// before that, the player finds it once more.
void ReferralsController::TakeReward(User& user, int packIndex) {
    user.taken_score = Reward(packIndex).Level();
    game::Saved<ReferralsData>().Of(user.id).taken = user.taken_score;
    analytics::DTOFriendAction action;
    action.friendUserId = user.id;
    action.friendLevelId = user.ref_score;
    action.actionId = analytics::AnalyticsWords::REFERRAL_GET_REWARD;
    AnalyticsController::Call(&analytics::IReferralHandler::FriendAction, action);
}

}  // namespace events
