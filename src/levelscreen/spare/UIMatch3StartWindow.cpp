/*
 * Shows the level number when the window opens and leads to the next level when its button is
 * clicked. Entries for tasks are cloned from a template element into a container.
 */
#include "levelscreen/spare/UIMatch3StartWindow.h"

#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "levelscreen/hud/HUDController.h"

namespace levelscreen {

FIELDS(UIMatch3TaskElement, TaskImage, TaskTitle, TaskCounter)
FIELDS(UIMatch3StartWindow, TasksListContainer, TaskElevent, MatchLevelCountText, ButtonPlay)
METHODS(UIMatch3StartWindow, OnButtonPlayClick)

void UIMatch3StartWindow::OpenWindow() {
    UISimpleWindow::OpenWindow();
    // Until the game has started, LevelLines isn't asked and the label keeps its text.
    if (game::GameController::GameStarted()) {
        MatchLevelCountText->SetText(
            std::to_string(game::LevelLines::Instance()->GetMatch3Level()));
    }
}

void UIMatch3StartWindow::OnButtonPlayClick() {
    game::Place::ToLevel(game::LevelLines::Instance()->Next());
}

void UIMatch3StartWindow::AddTaskElement() {
    // Each clone goes to the end, so tasks stand in the order in which they were added.
    core::InstantiateExtension::InstantiateClone(*TaskElevent, *TasksListContainer,
                                                 core::Sibling::SetAsLastSibling, core::CopyIs::On);
}

}  // namespace levelscreen
