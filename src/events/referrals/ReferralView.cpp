#include "events/referrals/ReferralView.h"

#include "engine/base/Text.h"
#include "engine/canvas/CanvasGroup.h"
#include "events/HandOut.h"
#include "events/referrals/ReferralsController.h"
#include "events/referrals/ReferralsData.h"
#include "events/referrals/UIReferralWindow.h"
#include "game/save/SavePart.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "social/profile/ShowFace.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(ReferralGift, closed, opened, ready, level)
FIELDS(ReferralView, avatar, nobody, name, level, whileInvited, progressBar, gifts)
METHODS(ReferralView, GetReward, Remove)

void ReferralGift::Show(Look look) {
    closed->SetActive(look != Look::Received);
    opened->SetActive(look == Look::Received);
    ready->SetActive(look == Look::Ready);
}

// --- who is there

void ReferralView::LoadFriendData(const sdk::User& user) {
    player = user;
    Object().Need<engine::CanvasGroup>().alpha = 1;
    social::ShowFace(*avatar, engine::ParseNumber<int>(user.aid).value_or(0), user.fb);
    name->SetText(social::NameOrSomebody(user.name));
    level->SetText(std::to_string(user.ref_score));
    for (const auto& object : whileInvited) {
        object->SetActive(true);
    }
    ShowProgressBarAnimation();
    ShowGifts();
}

void ReferralView::SetEmptyView() {
    player.reset();
    Object().Need<engine::CanvasGroup>().alpha = 0.5f;  // paler
    avatar->picture = nobody;
    for (const auto& object : whileInvited) {
        object->SetActive(false);
    }
    progressBar->ShowAt(1, 0);
    ShowGifts();
}

void ReferralView::ShowProgressBarAnimation() {
    auto& saved = game::Saved<ReferralsData>();
    const int seen = saved.GetReferralLevel(player->id);
    progressBar->SetData(ReferralsController::Instance().LastLevel(), player->ref_score, seen,
                         seen < player->ref_score, false);
    saved.SetReferralLevel(player->id, player->ref_score);
}

// --- gifts

void ReferralView::ShowGifts() {
    for (std::size_t i = 0; i < gifts.size(); ++i) {
        using Look = ReferralGift::Look;
        const int index = static_cast<int>(i);
        gifts[i]->level->SetText(
            std::to_string(ReferralsController::Instance().Reward(index).Level()));
        gifts[i]->Show(
            !player                                                               ? Look::Locked
            : ReferralsController::Instance().IsRewardReceived(*player, index)    ? Look::Received
            : ReferralsController::Instance().IsAvalableGetReward(*player, index) ? Look::Ready
                                                                                  : Look::Locked);
    }
}

void ReferralView::GetReward(int packIndex) {
    game::ProductsPackWithLevel& pack = ReferralsController::Instance().Reward(packIndex);
    if (!player || !ReferralsController::Instance().IsAvalableGetReward(*player, packIndex)) {
        rewards::UIRewardTooltipPopup::Show(&pack, gifts[packIndex]->Object());
        return;
    }
    HandOut::Give(
        pack, [&] { ReferralsController::Instance().TakeReward(*player, packIndex); },
        {.queue = ui::UIPopupWindow::Queue::No, .closed = [](const core::PopupCallbackParameters&) {
             if (auto* window = ui::MadeWindow<UIReferralWindow>()) {
                 window->UpdateReferralsViews();
             }
         }});
    ShowGifts();
}

void ReferralView::Remove() {
    if (auto* window = ui::MadeWindow<UIReferralWindow>()) {
        window->ShowDeleteReferralPopup(*this);
    }
}

}  // namespace events
