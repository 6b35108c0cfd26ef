#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>

namespace notifications {

class NotificationsSource;

// What shows reminders while nobody plays. A build for a phone brings its own, and sets Make before
// the game starts; that of this machine is tools/testing/LocalNotifications.cpp.
class INotificationSystem {
public:
    static inline std::function<std::unique_ptr<INotificationSystem>()> Make;

    virtual ~INotificationSystem() = default;

    virtual void RegisterForNotifications() {}
    virtual void CancelAllLocalNotifications() = 0;  // also those of earlier runs
    // In seconds since 1970, at least one from now. `source` may be null.
    virtual void ScheduleLocalNotification(std::int64_t scheduleTime, const std::string& title,
                                           const std::string& body,
                                           const NotificationsSource* source) = 0;
};

}  // namespace notifications
