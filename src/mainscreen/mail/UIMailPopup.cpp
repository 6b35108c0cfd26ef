#include "mainscreen/mail/UIMailPopup.h"

#include "story/graph/ActionNode.h"
#include "story/mail/MailManager.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

FIELDS(UIMailPopup, window_base)

void UIMailPopup::Show(story::MailInfo& mail) {
    origin = &mail;
    OpenWindow();
}

void UIMailPopup::OpenWindow() {
    if (source) {
        source->Object().Destroy();
    }
    if (origin) {  // else it is opened by its name alone
        auto* view = engine::Assets::Get<engine::Template>(origin->GetPrefab());
        source = view->Make(window_base).Get<UIMailObject>();
        source->SetOrigin(*origin);
    }
    UIPopupWindow::OpenWindow();
}

void UIMailPopup::CloseWindow() {
    if (IsWindowVisible() && origin && origin->IsDoneWhenClosed()) {
        story::MailManager::Instance()->RemoveMail(origin->key);
    }
    UIPopupWindow::CloseWindow();
}

// The player reads a letter at once, whether it waits for him or not.
class ShowMailNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    story::MailName mailName;

    void Apply() override {
        story::MailInfo* mail = story::Mails::GetMail(mailName);
        auto* window = mail ? ui::Window<UIMailPopup>() : nullptr;
        if (window) {
            window->Show(*mail);
        } else {
            engine::Log::Error("The letter {0} can't be shown", mailName);
        }
    }
};

FIELDS(ShowMailNode, mailName)

}  // namespace mainscreen
