#pragma once

#include <string>

#include "engine/canvas/Label.h"
#include "engine/draw/PictureName.h"
#include "levelscreen/windows/GoalRow.h"
#include "settings/GameSettings.h"
#include "shop/Bank.h"
#include "ui/windows/UIPopupWindow.h"

namespace levelscreen {

// The time is up, but not all goals are reached: some more is for sale, with more to it each time.
class UITimeUpWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "TimeUp";

    engine::Ref<engine::SceneObject> TaskItemsContainer;
    engine::Ref<engine::Template> TaskItemTemplate;
    engine::Ref<engine::SceneObject> BoostersContainer;
    engine::Ref<engine::Template> BoosterPrefab;
    engine::Ref<engine::SceneObject> Plus;  // between the time and the boosters
    engine::Ref<engine::Label> MovesInBonusCount;
    engine::Ref<engine::Label> CoinsCount;
    engine::Ref<engine::SceneObject> playButton;

    // Pictures
    engine::PictureName BombIcon;
    engine::PictureName DynamiteIcon;
    engine::PictureName WarheadsIcon;
    engine::PictureName LightningIcon;
    engine::PictureName HammerIcon;

    shop::PurchaseSource source;

    UITimeUpWindow& SetData(const MainGoals& progress, int failNumber);
    void ButtonPlayAction();
    void ButtonCloseAction();
    // Without an end of the attempt the level would wait for ever.
    void TryCloseWindowByEscapeButton() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;

private:
    void ShowDeal();
    void AddBooster(int count, const std::string& picture);
    void RefreshPrice();

    bool hasDeal = false;
    settings::GameSettings::DealForFail _actualDeal;
};

}  // namespace levelscreen
