/*
 * Declares a popup that is filled by SetData, which returns the window itself so that OpenWindow
 * can follow in the same expression.
 */
#pragma once

#include "levelscreen/windows/UIBuyBoosterWindow.h"

namespace levelscreen {

// Tells that a booster can be used from now on.
class UIBoosterUnlockedWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "BoosterUnlocked";

    engine::Ref<engine::SceneObject> BoosterContainer;
    engine::Ref<engine::Label> boosterName;
    engine::Ref<assets::GameObjectArraySO> boosters;

    UIBoosterUnlockedWindow& SetData(core::BoosterType type);
    void OnContinueButtonClick() { ClosePopupAccepted(); }

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;

private:
    void Report(const char* step) const;

    // The picture on show, kept so that the next SetData can destroy it.
    engine::Ref<engine::SceneObject> m_booster;
    // Reported as it stands if SetData was not called.
    core::BoosterType currentBoosterType = core::BoosterType::Lightning;
};

}  // namespace levelscreen
