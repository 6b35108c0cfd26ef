#include "match3/windows/UISeamlessAnimalQuitMatch3Window.h"

#include "game/GameController.h"
#include "game/Purse.h"
#include "match3/board/Constants.h"
#include "match3/levels/LevelFlow.h"
#include "match3/windows/LostAttempt.h"

namespace match3 {

FIELDS(UISeamlessAnimalQuitMatch3Window)

void UISeamlessAnimalQuitMatch3Window::Exit() {
    CloseWindow();
    LostAttempt::EndForLeaves(LostAttempt::Left::Yes);
    const game::Purse* purse = game::Purse::Instance();
    if (purse && purse->HasCurrencyAmount(Constants::COST_OF_SEAMLESS_ANIMAL_LEVEL,
                                          core::SoftCurrencyType::SeamlessAnimal)) {
        return LostAttempt::OpenTryAgain();
    }
    if (purse) {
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
