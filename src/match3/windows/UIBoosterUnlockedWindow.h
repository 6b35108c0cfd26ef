/*
 * Declares a popup for one kind of booster, which SetData receives; its continue button closes it
 * as accepted.
 */
#pragma once

#include "match3/windows/UIBuyBoosterWindow.h"

namespace match3 {

// Tells that a booster can be used from now on.
class UIBoosterUnlockedWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::SceneObject> BoosterContainer;
    engine::Ref<engine::Label> boosterName;
    engine::Ref<startup::GameObjectArraySO> boosters;

    UIBoosterUnlockedWindow& SetData(BoosterType type);
    void OnContinueButtonClick() { ClosePopupAccepted(); }

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    // An override hides the base's other overloads of the same name, so the using line above keeps
    // them callable on this class.
    void CloseWindow() override;

private:
    void Report(const char* step) const;

    engine::Ref<engine::SceneObject> m_booster;
    BoosterType currentBoosterType = BoosterType::Lightning;
};

}  // namespace match3
