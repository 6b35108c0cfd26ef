/*
 * Registers the level's window and decides when the escape button may leave the level. The exit
 * button quits through GameController directly, without those checks.
 */
#include "match3/hud/UIMatch3Window.h"

#include "game/GameController.h"
#include "match3/hud/HUDController.h"
#include "match3/hud/UIMatch3SettingsPanel.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/windows/UIMainController.h"

namespace match3 {

FIELDS(UIMatch3Window)
FIELDS(ExitMatch3LevelButton)
METHODS(ExitMatch3LevelButton, ExitLevel)

void UIMatch3Window::CreateWindow() {
    if (ui::UIMainController* windows = ui::UIMainController::Instance()) {
        // Made known to the controller before the base class creates the window.
        windows->AddWindow(*this);
    }
    UIBaseWindow::CreateWindow();
}

// Not while a booster is chosen, nor before the board is there, nor while the player must wait.
void UIMatch3Window::TryCloseWindowByEscapeButton() {
    HUDController* hud = HUDController::Instance();
    // BoosterButton sets showHint to false while it explains a chosen booster. HasMain comes
    // first, since Main is read right after it.
    bool isPlayed = SessionAssistant::HasMain() && SessionAssistant::Main().showHint &&
                    SessionAssistant::IsPlaying() && SessionAssistant::Logic() &&
                    !SessionAssistant::Logic()->IsFinished();
    // A quit button that is switched off blocks the escape button too, so both obey the same
    // locks.
    if (isPlayed && SessionAssistant::IsFieldShown() && hud && hud->QuitButton->interactable) {
        LeaveLevel();
    }
}

void ExitMatch3LevelButton::ExitLevel() {
    game::GameController::Instance()->QuitMatch3Level();
}

}  // namespace match3
