#pragma once

#include "engine/canvas/Label.h"
#include "engine/scene/Routine.h"
#include "ui/windows/UIPopupWindow.h"

namespace ui {

// A text at a place of the screen, which may close by itself.
class UITextTooltip : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    engine::Ref<engine::Label> text;
    engine::Ref<engine::SceneObject> container;  // what is moved there
    bool autoClose = false;
    float autoCloseTime = 0;  // seconds

    void SetData(const std::string& newText, engine::Vec3 worldPosition);

    using UIPopupWindow::OpenPopup;
    void OpenPopup() override;

private:
    engine::Routine CloseInTime();

    engine::RoutineHandle closing;
};

}  // namespace ui
