#include "levelscreen/windows/UISeamlessAnimalOutOfMovesWindow.h"

#include "assets/text/LocalizationUtils.h"
#include "engine/base/Format.h"
#include "game/GameController.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/windows/LostAttempt.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelFlow.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"

namespace levelscreen {

FIELDS(UISeamlessAnimalOutOfMovesWindow)

UIOutOfMovesWindow& UISeamlessAnimalOutOfMovesWindow::SetData(const MainGoals& progress,
                                                              int failNumber) {
    const int steps = progress.empty() ? 0 : progress[0]->Need();
    heading->SetText(engine::Format(
        assets::LocalizationUtils::GetPluralized("SeamlessAnimal.Win", "Events", steps), steps));
    return UIOutOfMovesWindow::SetData(progress, failNumber);
}

void UISeamlessAnimalOutOfMovesWindow::ButtonCloseAction() {
    if (IsWindowVisible()) {
        Exit();
    }
}

void UISeamlessAnimalOutOfMovesWindow::Exit() {
    HUDController::HideHUD();
    LostAttempt::EndForLeaves(LostAttempt::Left::No);
    ClosePopupDenied();
    if (match3::LevelLogic* level = match3::SessionAssistant::Logic()) {
        match3::EventManager::Notify(&match3::ICoreTaskLogic::SendRewardsAfterConvert,
                                     level->Rewards());
    }
    if (game::GameController::HasInstance()) {
        match3::QuitMatch3Level();
    }
}

void UISeamlessAnimalOutOfMovesWindow::ForceExit() {
    LostAttempt::EndForLeaves(LostAttempt::Left::No);
    ClosePopupDenied();
    if (game::GameController::HasInstance()) {
        match3::QuitMatch3Level();
    }
}

}  // namespace levelscreen
