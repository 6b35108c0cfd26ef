/*
 * Handles an attempt that the player gives up, in three steps. GiveUp counts the failure and lets
 * a handler decide between trying again and leaving, End takes a heart and ends the session, and
 * OfferAnother opens the next try or quits the level. End has to come before OfferAnother, which
 * looks at the hearts that are left.
 */
#include "match3/windows/LostAttempt.h"

#include "game/LevelLines.h"
#include "game/Lives.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelFlow.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/windows/UITryLevelAgainWindow.h"
#include "ui/windows/UIMainController.h"

namespace match3 {

void LostAttempt::GiveUp(std::function<void()> tryAgain, std::function<void()> leave) {
    if (game::LevelLines* lines = game::LevelLines::Instance()) {
        const PlayedLevel& level = SessionAssistant::Level();
        lines->SetMatch3Fails(level.key, level.type,
                              lines->GetMatch3Fails(level.key, level.type) + 1);
    }
    bool isDecided = false;
    // The handlers are asked from the last to the first, and one that can show gets both callbacks
    // and chooses between them.
    EventManager::NotifyResponsibilityQueue<ITryAgainHandler>(
        [](const ITryAgainHandler& handler) { return handler.CanShow(); },
        [&](ITryAgainHandler& handler) {
            isDecided = true;
            handler.Exit(tryAgain, leave);
        },
        EventManager::Order::LastToFirst);
    // Nobody took the decision, so the player goes on to try again.
    if (!isDecided) {
        tryAgain();
    }
}

void LostAttempt::End(Left) {
    // Awaits Match3AnalyiticsController: EndMatch3(), not completed, and whether the player left.
    if (game::Lives* lives = game::Lives::Instance()) {
        lives->TrySubstractHeart();
    }
    if (SessionAssistant::HasMain()) {
        SessionAssistant::Main().EndSession();
    }
}

bool LostAttempt::OfferAnother() {
    game::Lives* lives = game::Lives::Instance();
    // With no heart left there is no other try: the level is quit, and false tells the caller so.
    if (lives && lives->GetHearts() < 1) {
        QuitMatch3Level();
        return false;
    }
    if (auto* window = ui::Window<UITryLevelAgainWindow>()) {
        window->OpenWindow();
    } else {
        LevelLoadController::PlayAgain();  // a computer plays
    }
    return true;
}

}  // namespace match3
