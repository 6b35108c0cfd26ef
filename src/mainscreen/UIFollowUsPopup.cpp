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

}  // namespace mainscreen
