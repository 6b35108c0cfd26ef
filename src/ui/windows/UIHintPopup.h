#pragma once

#include "engine/canvas/Label.h"
#include "engine/scene/Routine.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

namespace ui {

// A short message that goes by itself:
//
//     ui::UIHintPopup::Say(text);
class UIHintPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "HintPopup";

    engine::Ref<engine::Label> mainTextElement;

    static void Say(const std::string& text);

    using ui::UIPopupWindow::OpenPopup;
    void OpenPopup(core::PopupCallback callback, const std::string& text, float seconds);

private:
    engine::Routine WaitAndClose(float seconds);

    engine::RoutineHandle closing;
};

}  // namespace ui
