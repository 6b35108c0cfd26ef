#include "core/game/GameController.h"
#include "engine/base/Device.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Asks before the game is left.
class UIQuitGamePopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    void EndGameAction() {
        engine::Log::Info("Close Game");
        if (!core::GameController::GameStarted()) {
            return;
        }
        if (core::StorageController* storage = core::StorageController::Instance()) {
            storage->ForceSaveAll(core::FromMatch3::Yes);
        }
        // Awaits NotificationsController: ScheduleAllLocalNotifications().
        engine::Device::Quit();
    }
};

FIELDS(UIQuitGamePopup)
METHODS(UIQuitGamePopup, EndGameAction)

}  // namespace mainscreen
