#include "match3/windows/LostAttempt.h"

#include "core/util/UIConstants.h"
#include "game/GameController.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/windows/UIMainController.h"

namespace match3 {

using game::GameController;

void LostAttempt::GiveUp(std::function<void()> tryAgain, std::function<void()> leave) {
    if (GameController* game = GameController::Instance()) {
        const PlayedLevel& level = SessionAssistant::Level();
        game->SetMatch3Fails(level.key, level.type,
                             game->GetMatch3Fails(level.key, level.type) + 1);
    }
    bool isDecided = false;
    EventManager::NotifyResponsibilityQueue<ITryAgainHandler>(
        [](const ITryAgainHandler& handler) { return handler.CanShow(); },
        [&](ITryAgainHandler& handler) {
            isDecided = true;
            handler.Exit(tryAgain, leave);
        },
        EventManager::Order::LastToFirst);
    if (!isDecided) {
        tryAgain();
    }
}

void LostAttempt::End(Left) {
    // Awaits Match3AnalyiticsController: EndMatch3(), not completed, and whether the player left.
    if (GameController* game = GameController::Instance()) {
        game->TrySubstractHeart();
    }
    if (SessionAssistant::HasMain()) {
        SessionAssistant::Main().EndSession();
    }
}

bool LostAttempt::OfferAnother() {
    GameController* game = GameController::Instance();
    if (game && game->GetHearts() < 1) {
        game->QuitMatch3Level();
        return false;
    }
    if (auto* window =
            ui::UIMainController::FindWindow(core::UIConstants::WINDOW_TRY_LEVEL_AGAIN)) {
        window->OpenWindow();
    } else {
        LevelLoadController::PlayAgain();  // a computer plays
    }
    return true;
}

}  // namespace match3
