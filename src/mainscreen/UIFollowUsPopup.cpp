#include "engine/base/Device.h"
#include "game/GameController.h"
#include "game/save/ProgressData.h"
#include "settings/DeploymentSettings.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Invites the player to the game's page on a social network.
class UIFollowUsPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    void FollowButtonAction() {
        engine::Device::OpenLink(settings::DeploymentSettings::Get().socialPageLink);
        game::GameController::Instance()->GetProgress().EverFollowUs = true;
    }
};

FIELDS(UIFollowUsPopup)
METHODS(UIFollowUsPopup, FollowButtonAction)

}  // namespace mainscreen
