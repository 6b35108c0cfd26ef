#include "events/kinds/DailyTaskEventItem.h"
#include "events/tasks/UIDailySubTaskPopup.h"
#include "events/windows/UISpecialEventPopup.h"

namespace events {

// The window of a DailyTaskEventItem. Each of its tasks has a line, which is a window of its own.
class UIDailyTaskPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Ref<engine::SceneObject> subTaskRoot;  // the lines lie in here, the lightest first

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
        if (!eventItem || !IsWindowVisible()) {
            return;
        }
        bool isAnyDone = false;
        int place = 0;
        for (engine::Ref<DailyTaskSubEventItem>& task : Tasks()) {
            if (task->IsReadyToStart() && eventItem->subTaskAutoStart) {
                eventItem->StartSubTask(*task);
            }
            isAnyDone = isAnyDone || task->IsDone();
            ShowLine(*task, place++);
        }
        Say(isAnyDone ? ".Win" : ".Line");
    }
    // To start one may change the list.
    std::vector<engine::Ref<DailyTaskSubEventItem>> Tasks() const {
        std::vector<engine::Ref<DailyTaskSubEventItem>> all;
        for (const auto& task : eventItem->RuntimeActiveTasks()) {
            all.emplace_back(task.get());
        }
        return all;
    }
    void ShowLine(DailyTaskSubEventItem& task, int place) {
        auto* line = dynamic_cast<UIDailySubTaskPopup*>(task.GetSpecialEventPopup());
        if (!line) {
            return;
        }
        if (line->Object().Parent() != subTaskRoot) {
            line->ParentWindow = this;
            line->Object().SetParent(subTaskRoot.Get(), engine::Keep::LocalPlace);
        }
        line->Object().SetSiblingIndex(place);
        if (line->IsWindowVisible()) {
            line->UpdateElements();
        } else {
            line->OpenWindow();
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

FIELDS(UIDailyTaskPopup, subTaskRoot)

}  // namespace events
