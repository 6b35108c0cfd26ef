#include "levelscreen/windows/UISeamlessAnimalQuitMatch3Window.h"

#include "game/GameController.h"
#include "levelscreen/windows/LostAttempt.h"
#include "match3/levels/Leaves.h"
#include "match3/levels/LevelFlow.h"

namespace levelscreen {

FIELDS(UISeamlessAnimalQuitMatch3Window)

void UISeamlessAnimalQuitMatch3Window::Exit() {
    CloseWindow();
    LostAttempt::EndForLeaves(LostAttempt::Left::Yes);
    if (match3::Leaves::AreEnough()) {
        LostAttempt::OpenTryAgain();
    } else if (game::GameController::HasInstance()) {
        match3::QuitMatch3Level();
    }
}

void UISeamlessAnimalQuitMatch3Window::ForceExit() {
    LostAttempt::EndForLeaves(LostAttempt::Left::No);
    CloseWindow();
    if (game::GameController::HasInstance()) {
        match3::QuitMatch3Level();
    }
}

}  // namespace levelscreen
