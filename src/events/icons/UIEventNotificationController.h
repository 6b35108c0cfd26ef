#pragma once

#include <map>
#include <string>

#include "events/icons/UIEventNotification.h"

namespace events {

// The icons of the live events on the park's screen, one for each event.
class UIEventNotificationController : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<ui::UINotificationAnchor> placements;

    static UIEventNotificationController* Find() { return instance; }  // null: no park's screen

    void CreateNotification(EventItem& item);
    UIEventNotification* GetNotification(const EventItem& item) const;  // null: it has none
    void RemoveNotification(const EventItem& item);
    void RemoveAllNotifications();

    void HideNotifications();
    void ShowNotifications();

    void WhenCreated() override { instance = this; }

private:
    static inline engine::Ref<UIEventNotificationController> instance;

    std::map<std::string, engine::Ref<UIEventNotification>> notifications;
    int created = 0;
};

}  // namespace events
