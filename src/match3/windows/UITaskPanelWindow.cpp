/*
 * Shows a level's goals as rows in a panel that asks the HUD to hide it after autoHideDelay
 * seconds, or earlier on a tap. SetData() fills the rows and makes the panel ready for a tap
 * again, so it belongs before a showing whose tap should count.
 */
#include "match3/windows/UITaskPanelWindow.h"

#include "core/util/InvokeHelper.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/hud/HUDController.h"
#include "match3/windows/GoalRow.h"

namespace match3 {

FIELDS(UITaskPanelWindow, LevelTasks, TaskInfoTemplate, autoHideDelay)
METHODS(UITaskPanelWindow, OnTapAction)

void UITaskPanelWindow::SetData(const std::vector<LevelTask>& goals) {
    isTapped = false;
    GoalRow::Show(*LevelTasks, *TaskInfoTemplate, goals);
}

void UITaskPanelWindow::Clear() {
    LevelTasks->DestroyChildren();
}

void UITaskPanelWindow::OpenWindow() {
    core::InvokeHelper::Invoke([] { Show::Sound(Constants::OPEN_UI_GOAL_PANEL); }, 0.2f);
    UIBaseWindow::OpenWindow();
    // A countdown left from an earlier opening would hide the newly opened panel too soon.
    hiding.Stop();
    hiding = HideInTime().Start();
}

engine::Routine UITaskPanelWindow::HideInTime() {
    co_await engine::Seconds(autoHideDelay);
    HUDController::HideTaskPanel();
}

void UITaskPanelWindow::CloseWindow() {
    Show::Sound(Constants::CLOSE_UI_GOAL_PANEL);
    UIBaseWindow::CloseWindow();
}

void UITaskPanelWindow::OnTapAction() {
    // A second tap while the panel is still on its way out mustn't ask the HUD again.
    if (!isTapped) {
        isTapped = true;
        HUDController::HideTaskPanel();
    }
}

}  // namespace match3
