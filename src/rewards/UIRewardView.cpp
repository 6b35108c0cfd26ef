#include "rewards/UIRewardView.h"

#include <algorithm>
#include <utility>

#include "game/products/Present.h"
#include "rewards/UIRewardPopupNew.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "ui/toolkit/IfThere.h"

namespace rewards {

using park::Status;

FIELDS(UIRewardView, dayTexts, baseDayText, rewardRoot, lockObject, completedObject,
       getRewardButtonObject, productPrefab, giftObject, giftImage, giftPanel, giftSprites,
       giftPanelSprites, glowElements, rewardGlowElements)
METHODS(UIRewardView, ShowTooltip, GetRewards)

// The last picture serves all days beyond it.
static engine::PictureName PictureOf(int day, const std::vector<engine::PictureName>& pictures) {
    return pictures.empty() ? engine::PictureName()
                            : pictures[std::clamp(day, 0, static_cast<int>(pictures.size()) - 1)];
}

void UIRewardView::SetData(const std::string& dayText, game::ProductsPack& pack, Status now,
                           int rewardNumber, bool isMainDay, std::function<void()> taken) {
    for (engine::Label* text : dayTexts) {
        text->SetText(dayText);
    }
    rewards = &pack;
    _rewardNumber = rewardNumber;
    callback = std::move(taken);
    ShowStatus(now);
    if (!pack.Products().empty()) {
        const bool isSingle = pack.Products().size() == 1;
        giftObject->SetActive(!isSingle);
        productPrefab->Object().SetActive(isSingle);
        baseDayText->SetActive(!isMainDay);
        isSingle ? SetSingleReward(isMainDay) : SetRewards(isMainDay);
    }
}

void UIRewardView::ShowStatus(Status now) {
    status = now;
    lockObject->SetActive(now == Status::locked);
    completedObject->SetActive(now == Status::bought);
    getRewardButtonObject->SetActive(now == Status::unlocked);
}

void UIRewardView::ShowPanel() {
    giftPanel->picture = PictureOf(_rewardNumber, giftPanelSprites);
    giftPanel->Object().SetActive(true);
}

void UIRewardView::SetRewards(bool isMainDay) {
    giftImage->picture = PictureOf(_rewardNumber, giftSprites);
    ui::SetActiveIfThere(rewardGlowElements, isMainDay);
    if (!isMainDay) {
        ShowPanel();
    }
}

void UIRewardView::SetSingleReward(bool isMainDay) {
    giftPanel->Object().SetActive(false);
    ui::SetActiveIfThere(glowElements, isMainDay);
    only = game::Present::Of(rewards->Products().front());
    if (auto* tooltip = ui::Window<UIRewardTooltipPopup>()) {
        productPrefab->SetOrigin(only, tooltip->GiftPrefab(only));
    }
}

void UIRewardView::ShowTooltip() {
    UIRewardTooltipPopup::Show(rewards, *rewardRoot);
}

void UIRewardView::GetRewards() {
    auto* popup = ui::Window<UIRewardPopupNew>();
    if (status == Status::unlocked && popup) {
        OnGetRewards();
        popup->SetGiftsPack(rewards);
        popup->OpenPopup(nullptr);
    }
}

void UIRewardView::OnGetRewards() {
    ShowStatus(Status::bought);
    ui::SetActiveIfThere(glowElements, false);
    ui::SetActiveIfThere(rewardGlowElements, false);
    const bool isSingle = rewards->Products().size() == 1;
    baseDayText->SetActive(isSingle);
    if (!isSingle) {
        ShowPanel();
    }
    if (callback) {
        callback();
    }
}

}  // namespace rewards
