/*
 * Offers two ways out of a level, both of which close the window and end the attempt. Exit() ends
 * it as left, then offers another try if there are enough leaves, else quits the level.
 * ForceExit() ends it as not left and goes straight to quitting. Quitting needs a GameController
 * and is passed over without one.
 */
#include "match3/windows/UISeamlessAnimalQuitMatch3Window.h"

#include "game/GameController.h"
#include "match3/levels/Leaves.h"
#include "match3/levels/LevelFlow.h"
#include "match3/windows/LostAttempt.h"

namespace match3 {

FIELDS(UISeamlessAnimalQuitMatch3Window)

void UISeamlessAnimalQuitMatch3Window::Exit() {
    CloseWindow();
    LostAttempt::EndForLeaves(LostAttempt::Left::Yes);
    if (Leaves::AreEnough()) {
        LostAttempt::OpenTryAgain();
    } else if (game::GameController::HasInstance()) {
        QuitMatch3Level();
    }
}

void UISeamlessAnimalQuitMatch3Window::ForceExit() {
    LostAttempt::EndForLeaves(LostAttempt::Left::No);
    CloseWindow();
    if (game::GameController::HasInstance()) {
        QuitMatch3Level();
    }
}

}  // namespace match3
