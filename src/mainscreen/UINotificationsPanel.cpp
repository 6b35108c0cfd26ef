/*
 * Shows two buttons, one for requests in the inbox and one for story mail, that hide themselves
 * when nothing waits. WhenStarted finds both, fills them from what the managers hold at that
 * moment, then subscribes to the managers' events, so later changes run through the same update
 * methods.
 */
#include "mainscreen/UINotificationsPanel.h"

#include "core/util/UIConstants.h"
#include "engine/scene/SceneObject.h"
#include "mainscreen/mail/UIMailPopup.h"
#include "social/RequestsManager.h"
#include "story/mail/MailManager.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

FIELDS(UIHeartsNotificationElement, heartsMessagesTextElement)
METHODS(UIHeartsNotificationElement, OnButtonClick)
FIELDS(UIMailNotificationElement, count)
METHODS(UIMailNotificationElement, OnGetMailButton)
FIELDS(UINotificationsPanel)

void UIHeartsNotificationElement::UpdateElement(int count) {
    // The count is the new total, not a step up or down, and zero hides the whole button.
    MessagesCount = count;
    Object().SetActive(count > 0);
    heartsMessagesTextElement->SetText(std::to_string(count));
}

void UIHeartsNotificationElement::OnButtonClick() {
    if (auto* inbox = ui::UIMainController::FindWindow(core::UIConstants::POPUP_REQUESTS)) {
        inbox->OpenWindow();
    }
}

void UIMailNotificationElement::UpdateElement() {
    Object().SetActive(story::Mails::GetOldestPending() != nullptr);
    // Without a manager the label keeps its last text.
    if (const auto* manager = story::MailManager::Instance()) {
        count->SetText(std::to_string(manager->mails.size()));
    }
}

void UIMailNotificationElement::OnGetMailButton() {
    story::MailInfo* mail = story::Mails::GetOldestPending();
    // With no pending letter the window isn't asked for at all.
    auto* window = mail ? ui::Window<UIMailPopup>() : nullptr;
    if (window) {
        window->Show(*mail);
    }
}

void UINotificationsPanel::WhenStarted() {
    // Both elements switch their own objects off when nothing waits, so the search has to include
    // inactive ones.
    heartsNotificationElement =
        Object().Find<UIHeartsNotificationElement>(engine::Inactive::Include);
    mailNotificationElement = Object().Find<UIMailNotificationElement>(engine::Inactive::Include);
    // Requests that came in before this panel subscribed raise no event for it, so the first count
    // is read from the manager, or is 0 without one.
    const auto* inbox = social::RequestsManager::Instance();
    UpdateHeartsNotifications(inbox ? static_cast<int>(inbox->requests.size()) : 0);
    social::RequestsManager::OnAddRequest.Add(this,
                                              &UINotificationsPanel::UpdateHeartsNotifications);
    UpdateMail();
    story::MailManager::OnAddMail.Add(this, &UINotificationsPanel::UpdateMail);
    story::MailManager::OnRemoveMail.Add(this, &UINotificationsPanel::UpdateMail);
}

}  // namespace mainscreen
