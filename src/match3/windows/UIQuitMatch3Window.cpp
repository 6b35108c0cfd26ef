/*
 * Asks a player in a match whether to stay or to leave, showing the goals and, unless lives are
 * infinite, a note about them. Staying continues the session and closes the window. Leaving goes
 * through LostAttempt::GiveUp, which gets Exit as the way to another try and ForceExit as the way
 * straight out. While open, the window listens for changes of infinite lives.
 */
#include "match3/windows/UIQuitMatch3Window.h"

#include "game/GameController.h"
#include "match3/hud/HUDController.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/windows/LostAttempt.h"

namespace match3 {

using engine::Ref;
using game::GameController;

FIELDS(UIQuitMatch3Window, TaskItemTemplate, TaskItemsContainer, livesDescription)
METHODS(UIQuitMatch3Window, ButtonPlayAction, ButtonCloseAction)

void UIQuitMatch3Window::SetData(const MainGoals& goals) {
    GoalRow::Show(*TaskItemsContainer, *TaskItemTemplate, goals);
}

void UIQuitMatch3Window::OpenWindow() {
    if (GameController* game = GameController::Instance()) {
        // The event tells only of changes, so the present state is applied by hand.
        OnInfinityLivesChanged(game->IsInfiniteLives());
        // Removing first keeps a second opening without a close from subscribing twice.
        game->OnIsInfiniteLivesChange.Remove(this, &UIQuitMatch3Window::OnInfinityLivesChanged);
        game->OnIsInfiniteLivesChange.Add(this, &UIQuitMatch3Window::OnInfinityLivesChanged);
    }
    UIBaseWindow::OpenWindow();
    HUDController::ShowInventory();
    HUDController::HideHUD();
    HUDController::ShowAlice(false);
}

void UIQuitMatch3Window::OnInfinityLivesChanged(bool infinite) {
    livesDescription->SetActive(!infinite);
}

void UIQuitMatch3Window::CloseWindow() {
    GoalRow::Clear(*TaskItemsContainer);
    if (GameController* game = GameController::Instance()) {
        game->OnIsInfiniteLivesChange.Remove(this, &UIQuitMatch3Window::OnInfinityLivesChanged);
    }
    UIBaseWindow::CloseWindow();
}

void UIQuitMatch3Window::TryCloseWindowByEscapeButton() {
    // The escape button counts as leaving, but not while the window is still opening or closing.
    if (IsWindowCompletelyOpen()) {
        ButtonCloseAction();
    }
}

// --- staying or leaving

void UIQuitMatch3Window::ButtonPlayAction() {
    if (IsWindowVisible() && GameController::HasInstance() && SessionAssistant::HasMain()) {
        SessionAssistant::Main().ContinueSession();
        CloseWindow();
    }
}

void UIQuitMatch3Window::ButtonCloseAction() {
    if (!IsWindowVisible()) {
        return;
    }
    // Wraps a method so that it is skipped if this window is gone when a handler of GiveUp calls
    // it back, which may be later.
    auto call = [self = Ref(this)](void (UIQuitMatch3Window::*how)()) {
        return [self, how] {
            if (self) {
                (self->*how)();
            }
        };
    };
    LostAttempt::GiveUp(call(&UIQuitMatch3Window::Exit), call(&UIQuitMatch3Window::ForceExit));
}

void UIQuitMatch3Window::Exit() {
    CloseWindow();
    // The heart is taken here, so the check for no lives has to follow: a player with one heart
    // reaches 0 only now.
    LostAttempt::End(LostAttempt::Left::Yes);
    // It has to subscribe to OnMainSceneLoaded before OfferAnother, which may quit the level and
    // so leave for that scene.
    CheckForNoLivesSpecialOffer();
    LostAttempt::OfferAnother();
}

void UIQuitMatch3Window::ForceExit() {
    // The same end of the attempt as in Exit, but without another try: the level is quit whatever
    // hearts are left.
    LostAttempt::End(LostAttempt::Left::No);
    CloseWindow();
    if (GameController* game = GameController::Instance()) {
        game->QuitMatch3Level();
    }
}

// Who has neither lives nor boosters left sees an offer in the park, once.
void UIQuitMatch3Window::CheckForNoLivesSpecialOffer() {
    GameController* game = GameController::Instance();
    if (game && game->GetHearts() < 1 && !game->IsAnyBoosterExists()) {
        game->OnMainSceneLoaded.Add(this, &UIQuitMatch3Window::ShowNoLivesSpecialOffer);
    }
}

void UIQuitMatch3Window::ShowNoLivesSpecialOffer() {
    // Awaits SpecialOffersController: ShowRandomSpecialOffer() for the place NoLives.
}

}  // namespace match3
