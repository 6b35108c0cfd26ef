#include "rewards/UISharedRewardPopup.h"

#include "core/util/Settings.h"
#include "settings/GameSettings.h"
#include "ui/toolkit/IfThere.h"

namespace rewards {

FIELDS(UISharedRewardPopup, buttonsBlock, shareButtonsBlock, shareButton)
METHODS(UISharedRewardPopup, SwitchButtonsPanel)

void UISharedRewardPopup::OpenWindow() {
    isSharing = core::Settings::Get<settings::GameSettings>().sharingSettings.enableVelmShare;
    SwitchButtonsPanel();
    UIPopupWindow::OpenWindow();
}

void UISharedRewardPopup::SetShareButton(const std::string& id, const std::string& key) {
    if (shareButton) {
        shareButton->SetCustomLink(id, {key});
        shareButton->callback = [self = engine::Ref(this)](bool) {
            if (self) {
                self->SwitchButtonsPanel();
            }
        };
    }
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

}  // namespace rewards
