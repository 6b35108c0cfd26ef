#pragma once

#include "mainscreen/mail/UIMailObject.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// An envelope with a letter in it:
//
//     ui::Window<UIMailPopup>()->Show(*mail);
class UIMailPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "MailPopup";

    engine::Ref<engine::SceneObject> window_base;  // where the letter lies

    void Show(story::MailInfo& mail);

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;

private:
    engine::Ref<story::MailInfo> origin;
    engine::Ref<UIMailObject> source;  // what shows it
};

}  // namespace mainscreen
