#include "mainscreen/UISharedRewardPopup.h"

#include "core/util/Settings.h"
#include "settings/GameSettings.h"
#include "ui/toolkit/IfThere.h"

namespace mainscreen {

FIELDS(UISharedRewardPopup, buttonsBlock, shareButtonsBlock)
METHODS(UISharedRewardPopup, SwitchButtonsPanel)

void UISharedRewardPopup::OpenWindow() {
    isSharing = core::Settings::Get<settings::GameSettings>().sharingSettings.enableVelmShare;
    SwitchButtonsPanel();
    UIPopupWindow::OpenWindow();
}

void UISharedRewardPopup::SwitchButtonsPanel() {
    ui::SetActiveIfThere(buttonsBlock, !isSharing);
    ui::SetActiveIfThere(shareButtonsBlock, isSharing);
    isSharing = false;
}

void UISharedRewardPopup::SwitchState(ui::WindowState state) {
    UIPopupWindow::SwitchState(state);
    if (!IsWindowVisible()) {
        GiveReward();
    }
}

}  // namespace mainscreen
