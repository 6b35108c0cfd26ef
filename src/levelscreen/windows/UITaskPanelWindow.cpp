#include "levelscreen/windows/UITaskPanelWindow.h"

#include "core/util/InvokeHelper.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/windows/GoalRow.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"

namespace levelscreen {

FIELDS(UITaskPanelWindow, LevelTasks, TaskInfoTemplate, autoHideDelay)
METHODS(UITaskPanelWindow, OnTapAction)

void UITaskPanelWindow::SetData(const std::vector<match3::LevelTask>& goals) {
    isTapped = false;
    GoalRow::Show(*LevelTasks, *TaskInfoTemplate, goals);
}

void UITaskPanelWindow::Clear() {
    LevelTasks->DestroyChildren();
}

void UITaskPanelWindow::OpenWindow() {
    core::InvokeHelper::Invoke([] { match3::Show::Sound(match3::Constants::OPEN_UI_GOAL_PANEL); },
                               0.2f);
    UIBaseWindow::OpenWindow();
    hiding.Stop();
    hiding = HideInTime().Start();
}

engine::Routine UITaskPanelWindow::HideInTime() {
    co_await engine::Seconds(autoHideDelay);
    HUDController::HideTaskPanel();
}

void UITaskPanelWindow::CloseWindow() {
    match3::Show::Sound(match3::Constants::CLOSE_UI_GOAL_PANEL);
    UIBaseWindow::CloseWindow();
}

void UITaskPanelWindow::OnTapAction() {
    if (!isTapped) {
        isTapped = true;
        HUDController::HideTaskPanel();
    }
}

}  // namespace levelscreen
