#pragma once

#include "engine/canvas/Label.h"
#include "engine/scene/Routine.h"
#include "ui/windows/UIPopupWindow.h"

namespace ui {

// A short message that goes by itself:
//
//     UIMainController::FindWindow<UIHintPopup>("HintPopup")->OpenPopup({}, text, 2);
class UIHintPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::Label> mainTextElement;

    using ui::UIPopupWindow::OpenPopup;
    void OpenPopup(core::PopupCallback callback, const std::string& text, float seconds);

private:
    engine::Routine WaitAndClose(float seconds);

    engine::RoutineHandle closing;
};

}  // namespace ui
