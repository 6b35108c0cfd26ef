#include "core/game/GameController.h"
#include "core/settings/DeploymentSettings.h"
#include "engine/base/Device.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Invites the player to the game's page on a social network.
class UIFollowUsPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    void FollowButtonAction() {
        engine::Device::OpenLink(core::DeploymentSettings::Get().socialPageLink);
        core::GameController::Instance()->GetProgress().EverFollowUs = true;
    }
};

FIELDS(UIFollowUsPopup)
METHODS(UIFollowUsPopup, FollowButtonAction)

// Awaits UIRewardPopupNew: UIMissingForNDaysPopup, the present for who comes back after some days,
// derives from it. Its pack is "MissingFor7DaysGifts" for 7 days; closing sets the save's MST.

}  // namespace mainscreen
