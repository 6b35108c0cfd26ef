#include <algorithm>

#include "events/tasks/IDailyTaskEventItem.h"
#include "notifications/NotificationsItem.h"
#include "notifications/RunningEvent.h"

namespace notifications {

// A task runs out.
class NotiifcationsDailyTaskItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    std::string dailyTaskEventItem;
    std::vector<int> complexities;  // of the tasks that are meant
    float durationPercent = 0;      // how much of its time is left then, from 0 to 1

    void Notify() const override {
        const auto* event = RunningEvent<events::IDailyTaskEventItem>(dailyTaskEventItem);
        if (!event) {
            return;
        }
        for (const auto& task : event->RuntimeActiveTasks()) {
            if (std::ranges::count(complexities, task->complexity) > 0 && task->IsActive() &&
                !task->IsDone()) {
                const auto length = static_cast<double>(task->EndDate() - task->StartDate());
                ScheduleBefore(task->EndDate(),
                               static_cast<std::int64_t>(durationPercent * length));
            }
        }
    }
};

FIELDS(NotiifcationsDailyTaskItem, dailyTaskEventItem, complexities, durationPercent)

}  // namespace notifications
