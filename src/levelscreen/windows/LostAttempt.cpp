/*
 * Takes a lost attempt from giving up to what follows. GiveUp wraps both ways out so that the fail
 * is counted when one is taken; End or EndForLeaves then settles the cost and removes the board,
 * and OfferAnother opens the next try or quits.
 */
#include "levelscreen/windows/LostAttempt.h"

#include <utility>

#include "game/Boosters.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "levelscreen/windows/UITryLevelAgainWindow.h"
#include "match3/events/Handlers.h"
#include "match3/levels/Leaves.h"
#include "match3/levels/LevelFlow.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "match3/moves/SessionAssistant.h"
#include "shop/offers/SpecialOffersController.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using match3::EventManager;
using match3::ITryAgainHandler;
using match3::SessionAssistant;

static void CountFail() {
    if (game::LevelLines* lines = game::LevelLines::Instance()) {
        const game::PlayedLevel& level = SessionAssistant::Level();
        lines->SetMatch3Fails(level.key, level.type,
                              lines->GetMatch3Fails(level.key, level.type) + 1);
    }
}

// Who is asked first may still stay.
static std::function<void()> Counted(std::function<void()> way) {
    // The fail is counted before the way runs, while the session can still tell which level it
    // was.
    return [way = std::move(way)] {
        CountFail();
        way();
    };
}

void LostAttempt::GiveUp(std::function<void()> tryAgain, std::function<void()> leave) {
    tryAgain = Counted(std::move(tryAgain));
    leave = Counted(std::move(leave));
    bool isDecided = false;
    EventManager::NotifyResponsibilityQueue<ITryAgainHandler>(
        [](const ITryAgainHandler& handler) { return handler.CanShow(); },
        [&](ITryAgainHandler& handler) {
            isDecided = true;
            handler.Exit(tryAgain, leave);
        },
        EventManager::Order::LastToFirst);
    // With no handler to decide, it goes straight on to another try.
    if (!isDecided) {
        tryAgain();
    }
}

// Without a main session there is nothing to report or to end.
static void TakeBoardAway(LostAttempt::Left left) {
    if (SessionAssistant::HasMain()) {
        using enum match3::Match3AnalyiticsController::End;
        // Left and Lost are ends in the statistics here, not values of LostAttempt::Left. They are
        // reported while the session still exists.
        match3::Match3AnalyiticsController::EndMatch3(left == LostAttempt::Left::Yes ? Left : Lost);
        SessionAssistant::Main().EndSession();
    }
}

void LostAttempt::End(Left left) {
    // The life goes first, before anybody hears of the loss.
    if (game::Lives* lives = game::Lives::Instance()) {
        lives->TrySubstractHeart();
    }
    TakeBoardAway(left);
    EventManager::Notify(&match3::ILooseLevelEventHandler::LooseLevel);
}

// Takes no heart. Leaves are paid last, whether or not the player left early.
void LostAttempt::EndForLeaves(Left left) {
    TakeBoardAway(left);
    if (left == Left::Yes) {  // else the run has come to its end, as all of them do
        EventManager::Notify(&match3::ILooseLevelEventHandler::LooseLevel);
    }
    match3::Leaves::Pay();
}

// It waits until the player is back in the park.
static void ShowNoLivesSpecialOffer() {
    using namespace shop;
    if (auto* offers = SpecialOffersController::Instance()) {
        offers->ShowRandomSpecialOffer(SpecialOfferLocation::NoLives);
    }
}

// Only for a player without any booster.
static void CheckForNoLivesSpecialOffer() {
    if (!game::Boosters::Instance()->IsAnyBoosterExists()) {
        ShowNoLivesSpecialOffer();
    }
}

// The lives are read as they are now, so End has to come first for the lost one to be missing.
// Without a Lives instance another try is always offered.
bool LostAttempt::OfferAnother() {
    game::Lives* lives = game::Lives::Instance();
    if (lives && lives->GetHearts() < 1) {
        CheckForNoLivesSpecialOffer();
        match3::QuitMatch3Level();
        return false;
    }
    OpenTryAgain();
    return true;
}

void LostAttempt::OpenTryAgain() {
    if (auto* window = ui::Window<UITryLevelAgainWindow>()) {
        window->OpenWindow();
    } else {
        match3::LevelLoadController::PlayAgain();  // a computer plays
    }
}

}  // namespace levelscreen
