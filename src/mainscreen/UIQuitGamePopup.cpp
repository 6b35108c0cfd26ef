/*
 * Saves, runs the pause steps and quits once the player confirms, in that order because nothing
 * after the quit can be relied on to run.
 */
#include "engine/base/Device.h"
#include "engine/base/Log.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/save/StorageController.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Asks before the game is left.
class UIQuitGamePopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    void EndGameAction() {
        engine::Log::Info("Close Game");
        // Before the game has started the button does nothing, not even quit.
        if (!game::GameController::GameStarted()) {
            return;
        }
        // A missing storage skips the save but doesn't hold up the quit.
        if (game::StorageController* storage = game::StorageController::Instance()) {
            storage->ForceSaveAll(game::FromMatch3::Yes);
        }
        game::PauseStep::RunAll();
        engine::Device::Quit();
    }
};

FIELDS(UIQuitGamePopup)
METHODS(UIQuitGamePopup, EndGameAction)

}  // namespace mainscreen
