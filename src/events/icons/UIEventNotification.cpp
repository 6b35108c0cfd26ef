/*
 * Keeps an event's icon in step with the event. Init subscribes to the event's updates, and
 * OnUpdateEvent then sets clock, badge and timer, or has the icon removed once the event has
 * ended. Between updates a timer calls UpdateTimerText each second while time is left. A text from
 * IconText() takes the place of the event's own remaining time.
 */
#include "events/icons/UIEventNotification.h"

#include "engine/base/IfAlive.h"
#include "events/icons/UIEventNotificationController.h"

namespace events {

FIELDS(UIEventNotification, timerUpdater, timerTextElement, clock, picture, badge)
METHODS(UIEventNotification, OnSelect)

void UIEventNotification::Init(EventItem& item) {
    // An icon that is given another event must leave the old one first, or updates of both would
    // reach it.
    if (m_Item) {
        m_Item->OnUpdateEvent.RemoveAll(this);
    }
    m_Item = &item;
    item.OnUpdateEvent.Add(this, &UIEventNotification::OnUpdateEvent);
    OnUpdateEvent();
}

void UIEventNotification::OnUpdateEvent() {
    const std::string text = Item().IconText();
    if (clock) {
        clock->SetActive(Item().IsTimedEvent() || !text.empty());
    }
    ShowBadge();
    if (Item().IsEventEnd()) {
        OffTimer();
        if (auto* icons = UIEventNotificationController::Instance()) {
            icons->RemoveNotification(Item());
        }
    } else if (Item().IsTimedEvent()) {
        UpdateTimerElemets();
    } else {
        OffTimer();
    }
    // Comes after the timer's branches, because OffTimer hides the label and a text of the event
    // has to show even without a timer.
    if (timerTextElement && !text.empty()) {
        timerTextElement->Object().SetActive(true);
        timerTextElement->SetText(text);
    }
}

void UIEventNotification::ShowBadge() const {
    if (badge) {
        const std::string text = Item().Badge();
        // The parent is switched rather than the label, so the badge's surroundings vanish with an
        // empty text.
        badge->Object().Parent()->SetActive(!text.empty());
        badge->SetText(text);
    }
}

// --- the time that is left

void UIEventNotification::UpdateTimerElemets() {
    // Exactly 0 seconds still starts the timer, and its next tick reports the end through
    // NotificationTimerEnd.
    if (GetSecondsLeft() < 0) {
        OffTimer();
    } else {
        StartTimer();
    }
}

void UIEventNotification::StartTimer() {
    if (timerUpdater && timerTextElement) {
        timerTextElement->Object().SetActive(true);
        timerUpdater->StartUpdater(engine::IfAlive(this, &UIEventNotification::UpdateTimerText), 1);
    }
}

void UIEventNotification::OffTimer() {
    if (timerUpdater && timerTextElement) {
        timerUpdater->StopUpdater();
        timerTextElement->Object().SetActive(false);
    }
}

void UIEventNotification::UpdateTimerText() {
    if (GetSecondsLeft() < 1) {
        // The timer is stopped before the event is told, so the end isn't reported again by a
        // further tick.
        OffTimer();
        Item().NotificationTimerEnd();
    } else {
        const std::string text = Item().IconText();
        timerTextElement->SetText(text.empty() ? GetTimeLeftText() : text);
        ShowBadge();
    }
}

void UIEventNotification::OnSelect() {
    Item().ShowPopup();
}

}  // namespace events
