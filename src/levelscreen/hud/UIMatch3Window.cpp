#include "levelscreen/hud/UIMatch3Window.h"

#include "levelscreen/hud/HUDController.h"
#include "match3/levels/LevelFlow.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using match3::SessionAssistant;

FIELDS(UIMatch3Window)
FIELDS(ExitMatch3LevelButton)
METHODS(ExitMatch3LevelButton, ExitLevel)

void UIMatch3Window::CreateWindow() {
    if (ui::UIMainController* windows = ui::UIMainController::Instance()) {
        // What opened in the park on the way here would lie below the board, open and unseen, and
        // no other window would have its turn afterwards.
        windows->CloseAllOverBaseScreen();
        windows->AddWindow(*this);
    }
    UIBaseWindow::CreateWindow();
    match3::LevelLogic::OnFinishLevelStart.Add(this, &UIMatch3Window::CloseWhatLiesOver);
}

// An offer of boosters would hide how the level was won, and later sell them in the park.
void UIMatch3Window::CloseWhatLiesOver() {
    if (ui::UIMainController* windows = ui::UIMainController::Instance()) {
        windows->CloseAllOverBaseScreen();
    }
}

// As the button for leaving, but not before the board is there.
void UIMatch3Window::TryCloseWindowByEscapeButton() {
    HUDController* hud = HUDController::Instance();
    const match3::LevelLogic* level = SessionAssistant::Logic();
    bool isPlayed = level && !level->IsFinished() && SessionAssistant::IsPlaying();
    if (isPlayed && SessionAssistant::IsFieldShown() && hud && hud->QuitButton->interactable) {
        hud->QuitButton->Click();
    }
}

void ExitMatch3LevelButton::ExitLevel() {
    match3::QuitMatch3Level();
}

}  // namespace levelscreen
