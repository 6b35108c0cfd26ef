#include "levelscreen/windows/UIQuitMatch3Window.h"

#include "engine/base/IfAlive.h"
#include "game/GameController.h"
#include "game/Lives.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/windows/LostAttempt.h"
#include "match3/levels/LevelFlow.h"
#include "match3/moves/SessionAssistant.h"

namespace levelscreen {

using engine::IfAlive;
using game::GameController;

FIELDS(UIQuitMatch3Window, TaskItemTemplate, TaskItemsContainer, livesDescription)
METHODS(UIQuitMatch3Window, ButtonPlayAction, ButtonCloseAction)

void UIQuitMatch3Window::SetData(const MainGoals& goals) {
    GoalRow::Show(*TaskItemsContainer, *TaskItemTemplate, goals);
}

void UIQuitMatch3Window::OpenWindow() {
    if (game::Lives* lives = game::Lives::Instance()) {
        OnInfinityLivesChanged(lives->IsInfiniteLives());
        lives->OnIsInfiniteLivesChange.Remove(this, &UIQuitMatch3Window::OnInfinityLivesChanged);
        lives->OnIsInfiniteLivesChange.Add(this, &UIQuitMatch3Window::OnInfinityLivesChanged);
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
    TaskItemsContainer->DestroyChildren();
    if (game::Lives* lives = game::Lives::Instance()) {
        lives->OnIsInfiniteLivesChange.Remove(this, &UIQuitMatch3Window::OnInfinityLivesChanged);
    }
    UIBaseWindow::CloseWindow();
}

void UIQuitMatch3Window::TryCloseWindowByEscapeButton() {
    if (IsWindowCompletelyOpen()) {
        ButtonCloseAction();
    }
}

// --- staying or leaving

void UIQuitMatch3Window::ButtonPlayAction() {
    if (IsWindowVisible() && GameController::HasInstance() && match3::SessionAssistant::HasMain()) {
        match3::SessionAssistant::Main().ContinueSession();
        CloseWindow();
    }
}

void UIQuitMatch3Window::ButtonCloseAction() {
    if (IsWindowVisible()) {
        LostAttempt::GiveUp(IfAlive(this, &UIQuitMatch3Window::Exit),
                            IfAlive(this, &UIQuitMatch3Window::ForceExit));
    }
}

void UIQuitMatch3Window::Exit() {
    CloseWindow();
    LostAttempt::End(LostAttempt::Left::Yes);
    LostAttempt::OfferAnother();
}

void UIQuitMatch3Window::ForceExit() {
    LostAttempt::End(LostAttempt::Left::No);
    CloseWindow();
    if (GameController::HasInstance()) {
        match3::QuitMatch3Level();
    }
}

}  // namespace levelscreen
