#include "events/referrals/UIReferralWindow.h"

#include <algorithm>
#include <tuple>

#include "account/ConnectionUtility.h"
#include "analytics/AnalyticsController.h"
#include "analytics/AnalyticsWords.h"
#include "analytics/DTOFriends.h"
#include "core/localization/Language.h"
#include "core/util/UIConstants.h"
#include "events/referrals/UIDeleteReferrerPopup.h"
#include "sdk/modules/RefferalsManager.h"
#include "social/profile/ShowFace.h"
#include "ui/windows/UIHintPopup.h"

namespace events {

using analytics::AnalyticsController;
using analytics::AnalyticsWords;
using core::Language;
using sdk::User;

FIELDS(UIReferralWindow, places, line, waiting, checkInternet, shareButton)
METHODS(UIReferralWindow, ShareLink, ShowInfoPopup)

void UIReferralWindow::OpenWindow() {
    for (const auto& place : places) {
        place->SetEmptyView();
    }
    waiting->SetActive(true);
    checkInternet->SetActive(false);
    UISpecialEventPopup::OpenWindow();
    ReferralsController::Instance().LoadReferralsRequest(
        [self = engine::Ref(this)](const auto* friends) {
            if (self) {
                self->LoadReferralsResponce(friends);
                self->Report(ReferralsController::Instance().IsNewRewardAvalable
                                 ? AnalyticsWords::REFERRAL_OPEN_HIGHLIGHTED
                                 : AnalyticsWords::REFERRAL_OPEN);
            }
        });
}

void UIReferralWindow::CloseWindow() {
    Report(ReferralsController::Instance().IsNewRewardAvalable
               ? AnalyticsWords::REFERRAL_CLOSE_HIGHLIGHTED
               : AnalyticsWords::REFERRAL_CLOSE);
    UISpecialEventPopup::CloseWindow();
}

void UIReferralWindow::UpdateReferralsViews() {
    ReferralsController::Instance().LoadReferralsRequest(
        [self = engine::Ref(this)](const auto* friends) {
            if (self) {
                self->LoadReferralsResponce(friends);
            }
        });
}

void UIReferralWindow::LoadReferralsResponce(const ReferralsController::Friends* friends) {
    waiting->SetActive(false);
    checkInternet->SetActive(!friends);
    friendsCount = friends ? static_cast<int>(friends->size()) : -1;
    ReferralsController::Friends best = friends ? *friends : ReferralsController::Friends();
    std::ranges::sort(best, std::greater(),
                      [](const User& user) { return std::tuple(user.ref_score, user.id); });
    for (std::size_t i = 0; i < places.size(); ++i) {
        if (i < best.size()) {
            places[i]->LoadFriendData(best[i]);
        } else {
            places[i]->SetEmptyView();
        }
    }
    shareButton->alpha = IsFull() ? 0.5f : 1;
    // "The queue is one long" only to whoever is known to have nobody in it.
    line->SetTextKey(friendsCount == 0 ? "Referral.Line" : "Referral.Third", "Events");
    line->UpdateLocalizedText();
}

bool UIReferralWindow::IsFull() const {
    return std::ranges::all_of(places, [](const auto& place) { return place->Player(); });
}

// --- what the player does

void UIReferralWindow::ShareLink() {
    if (IsFull()) {
        ui::UIHintPopup::Say(
            Language::Get(core::UIConstants::POPUP_REFERRALS_SHARE_LINK_DISABLED, "Events"));
        return;
    }
    ReferralsController::Instance().ShareLink([self = engine::Ref(this)](bool success) {
        if (!success) {
            if (self) {
                self->checkInternet->SetActive(false);  // it would lie below the same words
            }
            account::ConnectionUtility::TellOffline();
        } else if (self) {
            self->Report(AnalyticsWords::REFERRAL_ADD_FRIEND);
        }
    });
}

void UIReferralWindow::ShowInfoPopup() {
    if (auto* info = ui::UIMainController::FindWindow<ui::UIPopupWindow>("ReferralsInfoPopup")) {
        info->OpenPopup(nullptr, Queue::No);
        Report(AnalyticsWords::REFERRAL_OPEN_HINT);
    }
}

static void ReportFriend(const User& user, const std::string& action) {
    analytics::DTOFriendAction report;
    report.friendUserId = user.id;
    report.friendLevelId = user.ref_score;
    report.actionId = action;
    AnalyticsController::Call(&analytics::IReferralHandler::FriendAction, report);
}

void UIReferralWindow::ShowDeleteReferralPopup(const ReferralView& place) {
    auto* question = ui::Window<UIDeleteReferrerPopup>();
    if (!place.Player() || !question) {
        return;
    }
    const User user = *place.Player();
    ReportFriend(user, AnalyticsWords::REFERRAL_REMOVE_FRIEND);
    question->OpenPopup(
        [self = engine::Ref(this), user](const core::PopupCallbackParameters& answer) {
            if (answer.CallbackType != core::PopupCallbackType::Accepted) {
                ReportFriend(user, AnalyticsWords::REFERRAL_REMOVE_FRIEND_NO);
                return;
            }
            ReportFriend(user, AnalyticsWords::REFERRAL_REMOVE_FRIEND_YES);
            sdk::RefferalsManager::RemoveReferral(user.id, [self](const auto&) {
                if (self) {
                    self->UpdateReferralsViews();
                }
            });
        },
        engine::Format(Language::Get("RemoveReferral.Text", "Events"),
                       social::NameOrSomebody(user.name)));
}

void UIReferralWindow::Report(const std::string& action) const {
    analytics::DTOFriendsWindow report;
    report.currentFriendsAmount = friendsCount;
    report.actionId = action;
    AnalyticsController::Call(&analytics::IReferralHandler::FriendsWindow, report);
}

}  // namespace events
