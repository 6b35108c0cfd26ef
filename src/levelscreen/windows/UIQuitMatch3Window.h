#pragma once

#include "levelscreen/windows/GoalRow.h"
#include "ui/windows/UIBaseWindow.h"

namespace levelscreen {

// Asks whether the player really wants to leave the level. That costs a life.
class UIQuitMatch3Window : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    static constexpr const char* File = "QuitMatch3PopUp";

    engine::Ref<engine::Template> TaskItemTemplate;
    engine::Ref<engine::SceneObject> TaskItemsContainer;
    engine::Ref<engine::SceneObject> livesDescription;  // that it costs a life

    void SetData(const MainGoals& goals);

    void OpenWindow() override;
    void CloseWindow() override;
    void TryCloseWindowByEscapeButton() override;

    void ButtonPlayAction();
    void ButtonCloseAction();

protected:
    virtual void OnInfinityLivesChanged(bool infinite);
    virtual void Exit();
    virtual void ForceExit();
};

}  // namespace levelscreen
