#pragma once

#include "sharing/UISharingFacebookButton.h"
#include "ui/windows/UIPopupWindow.h"

namespace rewards {

// A reward that the player can tell friends of: that comes first, then the buttons that take it. It
// is given when the popup goes, however that happens.
class UISharedRewardPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::SceneObject> buttonsBlock;
    engine::Ref<engine::SceneObject> shareButtonsBlock;
    engine::Ref<sharing::UISharingFacebookButton> shareButton;  // may be missing

    void OpenWindow() override;
    void SwitchState(ui::WindowState state) override;
    void SwitchButtonsPanel();

protected:
    // What there is to share: a chapter ("Location") or an area ("Enclosure").
    void SetShareButton(const std::string& id, const std::string& key);
    virtual void GiveReward() = 0;  // unless that has happened

private:
    bool isSharing = false;  // what the next switch shows
};

}  // namespace rewards
