#pragma once

#include <map>
#include <string>

#include "core/util/MonoSingleton.h"
#include "events/icons/UIEventNotification.h"

namespace events {

// The icons of the live events on the park's screen, one for each event.
class UIEventNotificationController : public core::MonoSingleton<UIEventNotificationController> {
    REFLECTED(core::MonoSingleton<UIEventNotificationController>)

    engine::Refs<ui::UINotificationAnchor> placements;

    void CreateNotification(EventItem& item);
    UIEventNotification* GetNotification(const EventItem& item) const;  // null: it has none
    void RemoveNotification(const EventItem& item);
    void RemoveAllNotifications();

    void HideNotifications();
    void ShowNotifications();

private:
    std::map<std::string, engine::Ref<UIEventNotification>> notifications;
    int created = 0;
};

}  // namespace events
