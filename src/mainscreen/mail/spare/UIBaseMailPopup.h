#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "story/mail/spare/MailSystem.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Shows a letter of MailSystem. A window has of these elements what it needs.
class UIBaseMailPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::Image> mailImage;
    engine::Ref<engine::Label> titleTextElement;
    engine::Refs<engine::Label> textElements;  // "Thanks.0", "Thanks.1"
    engine::Ref<engine::Label> buttonTextElement;
    engine::Ref<engine::SceneObject> goCost;  // only there with coins in the letter
    engine::Ref<engine::Label> costTextElement;

    // However it is closed, the answer is that it was accepted.
    void OpenMailPopup(story::Mail& mail, core::PopupCallback callback);
    virtual void SetMail(story::Mail& mail);

    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;

protected:
    story::Mail* _mail = nullptr;  // as long as it is open; the list owns it

private:
    void ShowCost(const story::Mail& mail) const;
};

}  // namespace mainscreen
