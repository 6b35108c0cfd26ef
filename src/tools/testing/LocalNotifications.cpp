#include <spawn.h>
#include <sys/wait.h>

#include <condition_variable>
#include <map>
#include <mutex>
#include <thread>

#include "core/util/DateTimeUtils.h"
#include "engine/base/Format.h"
#include "engine/script/Script.h"
#include "notifications/NotificationsController.h"

extern char** environ;

namespace tools {

namespace {

// Shows reminders as notes of the desktop, while the game waits in the background. One that was
// closed reminds of nothing.
class LocalNotifications : public notifications::INotificationSystem {
public:
    struct Reminder {
        std::string title;
        std::string body;
    };
    using Reminders = std::multimap<std::int64_t, Reminder>;  // by their time
    static inline Reminders waiting;

    void CancelAllLocalNotifications() override {
        std::lock_guard lock(mutex);
        waiting.clear();
        changed.notify_all();
    }

    void ScheduleLocalNotification(std::int64_t time, const std::string& title,
                                   const std::string& body,
                                   const notifications::NotificationsSource*) override {
        std::lock_guard lock(mutex);
        waiting.insert({time, {title, body}});
        changed.notify_all();
        if (!shower.joinable()) {
            shower = std::jthread([this](const std::stop_token& stop) { ShowAll(stop); });
        }
    }

private:
    void ShowAll(const std::stop_token& stop) {
        std::unique_lock lock(mutex);
        while (!stop.stop_requested()) {
            const std::int64_t now = core::DateTimeUtils::GetCurrentTime();
            if (!waiting.empty() && waiting.begin()->first <= now) {
                const Reminder due = std::move(waiting.begin()->second);
                waiting.erase(waiting.begin());
                lock.unlock();  // the desktop may take its time; the game doesn't wait for it
                Show(due);
                lock.lock();
                continue;
            }
            changed.wait_for(lock, stop, std::chrono::seconds(10), [] { return false; });
        }
    }

    static void Show(const Reminder& reminder) {
        std::string words[] = {"notify-send", "--app-name=Velmora", "--", reminder.title,
                               reminder.body};
        char* arguments[] = {words[0].data(), words[1].data(), words[2].data(),
                             words[3].data(), words[4].data(), nullptr};
        pid_t program = 0;
        if (posix_spawnp(&program, arguments[0], nullptr, nullptr, arguments, environ) == 0) {
            waitpid(program, nullptr, 0);
        }
    }

    std::mutex mutex;
    std::condition_variable_any changed;
    std::jthread shower;  // the last member: it ends before the others go
};

}  // namespace

static const bool isTheSystem = [] {
    notifications::INotificationSystem::Make = [] {
        return std::make_unique<LocalNotifications>();
    };
    return true;
}();

// What the player would be reminded of who leaves now, in minutes: "Odile 150, Paula 4320".
static const engine::ScriptValue reminders("reminders", [] {
    auto& controller = *notifications::NotificationsController::Instance();
    controller.CancelAllLocalNotifications();
    controller.ScheduleAllLocalNotifications();
    std::string all;
    for (const auto& [time, reminder] : LocalNotifications::waiting) {
        const std::int64_t minutes = (time - core::DateTimeUtils::GetCurrentTime()) / 60;
        all += engine::Format(all.empty() ? "{0} {1}" : ", {0} {1}", reminder.title, minutes);
    }
    controller.CancelAllLocalNotifications();
    return all;
});

}  // namespace tools
