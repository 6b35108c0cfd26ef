#include "journal/training/UITrainingItem.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "engine/base/IfAlive.h"
#include "game/Purse.h"
#include "game/products/ProductsPack.h"
#include "journal/training/TrainingController.h"
#include "rewards/UIRewardTooltipPopup.h"

namespace journal {

FIELDS(UITrainingItem, source, iconRoot, progressBar, rewardButton, key, descriptionRoot,
       description, progressButtonPanel, playButton, readyButtonPanel, finishedPanel, price)
METHODS(UITrainingItem, OnPlayButtonAction, OnBuyButtonAction, OnPlayCutsceneButtonAction,
        OnForcePlayCutsceneButtonAction, OnButtonShowRewardClick, OnInfoButtonClick)
FIELDS(UITrainingItemContainer)

// --- a card

void UITrainingItem::OnOriginSet() {
    Object().SetName(Origin()->key);
    if (currentIcon) {
        currentIcon->Destroy();
    }
    currentIcon = Origin()->iconPrefab ? &Origin()->iconPrefab->Make(iconRoot.Get()) : nullptr;
    descriptionRoot->SetActive(false);
    UpdateProgress();
}

void UITrainingItem::UpdateProgress() {
    const TrainingItem& item = *Origin();
    const park::UpgradableItem& steps = item.upgrade.upgrade;
    auto text = [&](const char* part) {
        return core::Language::Get(item.key + part, core::Constants::LOCALIZATION_SHEET_TRAINING);
    };
    key->SetText(text(".Key"));
    description->SetText(text(".Description"));
    progressBar->ShowAt(steps.progress, steps.currentProgress);
    progressBar->Object().SetActive(!item.Finished());
    progressButtonPanel->SetActive(!item.Finished() && !steps.IsComplete());
    readyButtonPanel->SetActive(!item.Finished() && steps.IsComplete());
    finishedPanel->SetActive(item.Finished());
    rewardButton->SetActive(!item.Finished() && item.GetRewards());

    const settings::Price* next = item.GetCurrentPrice();
    price->Refresh(next ? *next : settings::Price{.value = -1});
    price->button->interactable = next && shop::Bank::MayPay(next->value);
}

void UITrainingItem::OnPlayButtonAction() {
    Origin()->PlayAction();
    UpdateProgress();
}

void UITrainingItem::OnBuyButtonAction() {
    if (!taps.Begins()) {
        return;  // who taps twice wants one lesson
    }
    const settings::Price* next = Origin()->GetCurrentPrice();
    if (next && !game::Purse::Instance()->HasCurrencyAmount(next->value, next->currencyType)) {
        shop::Bank::Visit(source, Origin()->key,
                          engine::IfAlive(this, &UITrainingItem::UpdateProgress));
    } else {
        Origin()->BuyAction();
        UpdateProgress();
    }
}

void UITrainingItem::OnButtonShowRewardClick() {
    rewards::UIRewardTooltipPopup::Show(Origin()->GetRewards(), *rewardButton);
}

void UITrainingItem::OnInfoButtonClick() {
    descriptionRoot->SetActive(!descriptionRoot->IsOn());
}

// --- all cards

void UITrainingItemContainer::UpdateContainer() {
    if (TrainingController* controller = TrainingController::Instance()) {
        UpdateContainer(controller->GetTrainingItems());
    }
}

void UITrainingItemContainer::UpdateContainer(AnimalType type) {
    UpdateContainer(TrainingController::Instance()->GetTrainingItems(type));
}

void UITrainingItemContainer::UpdateContainer(std::vector<TrainingItem*> items) {
    DestroyAllInstances();
    std::ranges::stable_sort(items, {}, &TrainingItem::Finished);
    for (TrainingItem* item : items) {
        if (item->currentStatus != park::Status::locked) {
            Add(*item);
        }
    }
    Base::UpdateContainer();
}

}  // namespace journal
