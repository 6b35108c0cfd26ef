#pragma once

#include <string>

#include "engine/draw/PictureName.h"
#include "levelscreen/windows/UILostLevelWindow.h"
#include "settings/GameSettings.h"

namespace levelscreen {

// The time is up, but not all goals are reached: some more is for sale, with more to it each time.
class UITimeUpWindow : public UILostLevelWindow {
    REFLECTED(UILostLevelWindow)
    static constexpr const char* File = "TimeUp";

    engine::Ref<engine::Template> BoosterPrefab;
    engine::Ref<engine::SceneObject> Plus;  // between the time and the boosters
    engine::Ref<engine::Label> MovesInBonusCount;
    engine::Ref<engine::SceneObject> playButton;

    // Pictures
    engine::PictureName BombIcon;
    engine::PictureName DynamiteIcon;
    engine::PictureName WarheadsIcon;
    engine::PictureName LightningIcon;
    engine::PictureName HammerIcon;

    UITimeUpWindow& SetData(const MainGoals& progress, int failNumber);
    // Nobody asks whether the player gives up.
    void ButtonCloseAction() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;

protected:
    std::optional<int> Price() const override;
    void Buy() override;
    void VisitBank() override;

private:
    void ShowDeal();
    void AddBooster(int count, const std::string& picture);
    void RefreshPrice();

    bool hasDeal = false;
    settings::GameSettings::DealForFail _actualDeal;
};

}  // namespace levelscreen
