#pragma once

#include "engine/canvas/Label.h"
#include "journal/training/TrainingItem.h"
#include "shop/Bank.h"
#include "ui/toolkit/TapSeries.h"
#include "ui/toolkit/UIContainerWithPool.h"
#include "ui/widgets/UIPrice.h"
#include "ui/widgets/UIProgressBarWithInfo.h"

namespace journal {

// A card of what an animal learns: how far it is, and what comes next.
class UITrainingItem : public ui::UIObject<TrainingItem> {
    REFLECTED(ui::UIObject<TrainingItem>)

    shop::PurchaseSource source;
    engine::Ref<engine::SceneObject> iconRoot;
    engine::Ref<engine::SceneObject> currentIcon;
    engine::Ref<ui::UIProgressBarWithInfo> progressBar;
    engine::Ref<engine::SceneObject> rewardButton;
    engine::Ref<engine::Label> key;
    engine::Ref<engine::SceneObject> descriptionRoot;
    engine::Ref<engine::Label> description;

    // One of these is shown.
    engine::Ref<engine::SceneObject> progressButtonPanel;  // play or buy the next step
    engine::Ref<engine::SceneObject> playButton;           // ... in there
    engine::Ref<engine::SceneObject> readyButtonPanel;     // curtain up
    engine::Ref<engine::SceneObject> finishedPanel;        // ... once more
    engine::Ref<ui::UIPrice> price;

    void OnOriginSet() override;
    void UpdateProgress();

    void OnPlayButtonAction();
    void OnBuyButtonAction();
    void OnPlayCutsceneButtonAction() { Origin()->PlayCutSceneAction(); }
    void OnForcePlayCutsceneButtonAction() { Origin()->PlayForceCutSceneAction(); }
    void OnButtonShowRewardClick();
    void OnInfoButtonClick();  // says what it is about

private:
    ui::TapSeries taps;
};

// The cards: what is finished comes last.
class UITrainingItemContainer
    : public ui::UIContainerWithPool<UITrainingItem, TrainingItem, std::string> {
    REFLECTED(ui::UIContainerWithPool<UITrainingItem, TrainingItem, std::string>)

    std::string GetKey(const TrainingItem& item) const override { return item.key; }

    void UpdateContainer() override;  // all of them
    void UpdateContainer(AnimalType type);
    void UpdateContainer(std::vector<TrainingItem*> items);
};

}  // namespace journal
