#include <algorithm>

#include "events/kinds/DailyTaskEventItem.h"
#include "events/tasks/UIDailySubTaskPopup.h"
#include "events/windows/UISpecialEventPopup.h"

namespace events {

// The window of a DailyTaskEventItem. Each of its tasks has a line, the lightest the first.
class UIDailyTaskPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Refs<UIDailySubTaskPopup> subTasks;

protected:
    void OnInit(CompositeEventItem& item) override {
        UISpecialEventPopup::OnInit(item);
        eventItem = dynamic_cast<DailyTaskEventItem*>(&item);
        item.OnUpdateEvent.Add(this, &UIDailyTaskPopup::UpdateSubTasks);
    }
    void UpdateElements() override {
        UISpecialEventPopup::UpdateElements();
        UpdateSubTasks();
    }
    void UpdateTimerText() override {
        timerTextElement->SetText(TimeLeftInOneUnit(Item()->GetSecondsLeft()));
    }

private:
    void UpdateSubTasks() {
        if (!eventItem || eventItem->IsEventEnd() || !IsWindowVisible()) {
            return;
        }
        StartTasks();
        const auto& tasks = eventItem->RuntimeActiveTasks();
        std::size_t next = 0;
        for (UIDailySubTaskPopup* line : subTasks) {
            line->Object().SetActive(next < tasks.size());
            if (next < tasks.size()) {
                line->SetDataRuntime(*tasks[next++]);
            }
        }
        const bool isAnyDone =
            std::ranges::any_of(tasks, [](const auto& task) { return task->IsDone(); });
        Say(isAnyDone ? ".Win" : ".Line");
    }
    // They count from when the player has seen them.
    void StartTasks() {
        for (const auto& task : eventItem->RuntimeActiveTasks()) {
            if (task->IsReadyToStart() && eventItem->subTaskAutoStart) {
                return eventItem->StartSubTask(*task);  // that brings us here again for the next
            }
        }
    }
    static std::string TimeLeftInOneUnit(std::int64_t seconds) {
        constexpr std::int64_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;
        const std::int64_t left = std::max<std::int64_t>(seconds, 0);
        auto text = [](const char* key, std::int64_t count) {
            return engine::Format(core::Language::Get(key, "Common"), count);
        };
        return left >= Day    ? text("TimerFormat.OnlyDays", left / Day)
               : left >= Hour ? text("TimerFormat.OnlyHours", left / Hour)
                              : text("TimerFormat.OnlyMinutes", left / Minute);
    }

    engine::Ref<DailyTaskEventItem> eventItem;
};

FIELDS(UIDailyTaskPopup, subTasks)

}  // namespace events
