#pragma once

#include <vector>

#include "engine/scene/Routine.h"
#include "match3/levels/files/LevelTasks.h"
#include "ui/windows/UIBaseWindow.h"

namespace levelscreen {

// Shows for a few seconds what a level wants, before it begins. A tap is enough to go on.
class UITaskPanelWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    engine::Ref<engine::SceneObject> LevelTasks;
    engine::Ref<engine::Template> TaskInfoTemplate;
    float autoHideDelay = 4;  // seconds

    void SetData(const std::vector<match3::LevelTask>& goals);
    void Clear();

    void OpenWindow() override;
    void CloseWindow() override;
    void OnTapAction();
    void TryCloseWindowByEscapeButton() override { OnTapAction(); }

private:
    engine::Routine HideInTime();

    bool isTapped = false;
    engine::RoutineHandle hiding;
};

}  // namespace levelscreen
