#pragma once

#include "core/types/SoftCurrencyType.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Tells where a currency comes from and what it is for, and leads to the level that brings it. One
// currency may have a window of its own: "ReceiveCurrencyPopupDiceTickets".
class UIReceiveCurrencyPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "ReceiveCurrencyPopup";

    core::SoftCurrencyType currencyType = core::SoftCurrencyType::Stars;  // before it is opened
    engine::Refs<engine::Image> currencyIcons;
    engine::Refs<engine::Label> currencyReceiveTexts;
    engine::Refs<engine::Label> currencyCompleteTasksTexts;
    engine::Refs<engine::SceneObject> toTween;  // appear one after the other, within a second

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;
    void OnContinueButtonClick();

private:
    void SetTween() const;
};

}  // namespace mainscreen
