#pragma once

#include <cstdint>
#include <memory>

#include "core/util/MonoSingleton.h"
#include "notifications/INotificationSystem.h"

namespace notifications {

// Reminds players who are away: what has happened, what ends, that they are missed. All reminders
// are made when the game is left and taken back when it is there again.
class NotificationsController : public core::MonoSingleton<NotificationsController> {
    REFLECTED(core::MonoSingleton<NotificationsController>)

    void Init() override;

    // Nothing for who doesn't want to be reminded.
    void ScheduleAllLocalNotifications();
    void CancelAllLocalNotifications();

    // At night it waits until morning. Without a title or a text there is none.
    void ScheduleLocalNotification(std::int64_t scheduleTime, const std::string& title,
                                   const std::string& body, const NotificationsSource* source);
    static std::int64_t NotAtNight(std::int64_t time);  // when it is shown

private:
    INotificationSystem* System();  // null when this machine has none

    std::unique_ptr<INotificationSystem> _notificationSystem;
};

}  // namespace notifications
