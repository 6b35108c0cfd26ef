#pragma once

#include "engine/canvas/Label.h"
#include "engine/scene/Component.h"

namespace mainscreen {

// How much waits in the inbox. A tap opens it.
class UIHeartsNotificationElement : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> heartsMessagesTextElement;
    int MessagesCount = 0;

    void UpdateElement(int count);
    void OnButtonClick();
};

// How many letters of the story wait. A tap opens the oldest.
class UIMailNotificationElement : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> count;

    void UpdateElement();
    void OnGetMailButton();
};

// The buttons at the upper right that are only there while somebody waits for the player.
class UINotificationsPanel : public engine::Component {
    REFLECTED(engine::Component)

    // Found among the buttons that stand there.
    engine::Ref<UIHeartsNotificationElement> heartsNotificationElement;
    engine::Ref<UIMailNotificationElement> mailNotificationElement;

    void UpdateHeartsNotifications(int count) { heartsNotificationElement->UpdateElement(count); }

    void WhenStarted() override;

private:
    void UpdateMail() { mailNotificationElement->UpdateElement(); }
};

}  // namespace mainscreen
