#include "events/EventItem.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/DateTimeUtils.h"
#include "engine/base/Format.h"
#include "events/icons/UIEventNotification.h"
#include "events/icons/UIEventNotificationController.h"
#include "game/TextUtils.h"

namespace events {

FIELDS(EventItem, id, popupName, notificationObject, anchor)

std::int64_t EventItem::GetCurrentTime() {
    return core::DateTimeUtils::GetCurrentTime();
}

std::string EventItem::GetTimeLeftText() const {
    std::int64_t seconds = std::max<std::int64_t>(GetSecondsLeft(), 0);
    if (seconds >= 60) {
        return game::TextUtils::SecondsToText(seconds);
    }
    // In the last minute, too, so that the text stays as wide as it is.
    return engine::Format(
        core::Language::Get("TimerFormat.Minutes", core::Constants::LOCALIZATION_SHEET_COMMON), 0,
        seconds);
}

bool EventItem::IsAvailable() {
    return HasBegun() && GetSecondsLeft() > 0;
}

void EventItem::InitOnce() {
    if (!m_Inited) {
        Init();
    }
}

void EventItem::StartEvent() {
    InitOnce();
    m_Started = true;
}

void EventItem::UpdateEvent() {
    InitOnce();
    OnUpdateEvent();
}

void EventItem::EndEvent() {
    InitOnce();
    OnUpdateEvent();
}

void EventItem::ShowNotificationItem() {
    if (auto* icons = UIEventNotificationController::Instance()) {
        icons->CreateNotification(*this);
    }
}

std::string EventItem::Picture() const {
    const UIEventNotification* icon = GetNotificationElementPrefab();
    return icon && icon->picture ? icon->picture->picture : "";
}

UIEventNotification* EventItem::GetNotificationElementPrefab() const {
    return notificationObject ? notificationObject->Root().Get<UIEventNotification>() : nullptr;
}

}  // namespace events
