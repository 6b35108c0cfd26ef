#pragma once

#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// A reward that the player can tell friends of: that comes first, then the buttons that take it. It
// is given when the popup goes, however that happens.
class UISharedRewardPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::SceneObject> buttonsBlock;
    engine::Ref<engine::SceneObject> shareButtonsBlock;
    // Awaits UISharingFacebookButton: shareButton, which may be missing. SetShareButton() gives it
    // the link "Location" with the chapter, or "Enclosure" with the area, and SwitchButtonsPanel()
    // as its answer.

    void OpenWindow() override;
    void SwitchState(ui::WindowState state) override;
    void SwitchButtonsPanel();

protected:
    virtual void GiveReward() = 0;  // unless that has happened

private:
    bool isSharing = false;  // what the next switch shows
};

}  // namespace mainscreen
