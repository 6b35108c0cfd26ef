#include "notifications/NotificationsController.h"

#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "notifications/NotificationsSettings.h"
#include "settings/GeneralSettings.h"

namespace notifications {

using core::DateTimeUtils;

FIELDS(NotificationsController)

// --- when the game comes and goes

static const game::StartStep createNotifications(game::GameStart::CreateNotifications,
                                                 [](game::Start) {
                                                     NotificationsController::CreateInstance(true);
                                                 });
static const game::PauseStep scheduleNotifications(game::GamePause::ScheduleNotifications, [] {
    NotificationsController::Instance()->ScheduleAllLocalNotifications();
});
static const game::ReturnStep cancelNotifications(game::GameReturn::CancelNotifications, [] {
    NotificationsController::Instance()->CancelAllLocalNotifications();
});

void NotificationsController::Init() {
    if (game::GameController::PushEnabled() && System()) {
        System()->RegisterForNotifications();
        System()->CancelAllLocalNotifications();
    }
}

INotificationSystem* NotificationsController::System() {
    if (!_notificationSystem && INotificationSystem::Make) {
        _notificationSystem = INotificationSystem::Make();
    }
    return _notificationSystem.get();
}

void NotificationsController::ScheduleAllLocalNotifications() {
    const auto* settings = core::Settings::Find<NotificationsSettings>();
    if (!settings || !game::GameController::PushEnabled()) {
        return;
    }
    for (const auto& item : settings->items) {
        if (item->isEnabled) {
            item->Notify();
        }
    }
}

void NotificationsController::CancelAllLocalNotifications() {
    if (System()) {
        System()->CancelAllLocalNotifications();
    }
}

// --- one of them

// A second after the quiet hours in which it lies, if it lies in some. They hold every night.
std::int64_t NotificationsController::NotAtNight(std::int64_t time) {
    constexpr std::int64_t Hour = 60 * 60;
    using engine::Clock::Day;
    const auto& settings = core::Settings::Get<NotificationsSettings>();
    const std::int64_t fromUtc = engine::Clock::ZoneOffset(time);  // it may be summer time by then
    const std::int64_t quiet = (settings.disableTo - settings.disableFrom + 24) % 24 * Hour;
    const std::int64_t sinceEvening = (time + fromUtc + Day - settings.disableFrom * Hour) % Day;
    return sinceEvening > 0 && sinceEvening < quiet ? time - sinceEvening + quiet + 1 : time;
}

void NotificationsController::ScheduleLocalNotification(std::int64_t scheduleTime,
                                                        const std::string& title,
                                                        const std::string& body,
                                                        const NotificationsSource* source) {
    if (!System() || title.empty() || body.empty()) {
        return;
    }
    if (core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
        engine::Log::Info("ScheduleLocalNotification {0} , {1}", title, body);
    }
    const std::int64_t time = NotAtNight(scheduleTime);
    if (time > DateTimeUtils::GetCurrentTime()) {
        System()->ScheduleLocalNotification(time, title, body, source);
    }
}

}  // namespace notifications
