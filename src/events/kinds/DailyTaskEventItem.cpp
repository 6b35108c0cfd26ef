#include "events/kinds/DailyTaskEventItem.h"

#include <algorithm>

#include "engine/base/FindIn.h"
#include "engine/base/Random.h"

namespace events {

FIELDS(DailyTaskData, tasks)
FIELDS(DailyTaskEventItem, subTaskActiveCount, subTaskAutoStart, tasks)

static bool AsksForPlayer(const std::unique_ptr<DailyTaskSubEventItem>& task) {
    return task->IsReadyToStart() || task->IsDone() || task->IsExpired();
}

void DailyTaskEventItem::StartEvent() {
    const bool isFirst = !IsStarted();
    IDailyTaskEventItem::StartEvent();
    if (isFirst) {
        GenerateTasks();
        ShowPopup();  // from then on they count
    }
}

// Its window comes again until the player has taken what is due.
void DailyTaskEventItem::UpdateEvent() {
    IDailyTaskEventItem::UpdateEvent();
    GenerateTasks();
    if (std::ranges::any_of(runtimeActiveTasks, AsksForPlayer)) {
        ShowPopup();
    }
}

void DailyTaskEventItem::EndSubTask(DailyTaskSubEventItem& task) {
    Release(task);
    ReportEnd(task);
    task.Progress = 0;
    GenerateTasks(task.id);
    OnUpdateEvent();
}

std::string DailyTaskEventItem::Badge() const {
    const auto waiting = std::ranges::count_if(runtimeActiveTasks, AsksForPlayer);
    return waiting > 0 ? std::to_string(waiting) : "";
}

// --- which come next

void DailyTaskEventItem::GenerateTasks(const std::string& butFor) {
    while (std::ssize(runtimeActiveTasks) < subTaskActiveCount) {
        std::vector<const DailyTaskSubEventItem*> fitting;
        for (const DailyTaskSubEventItem* task : tasks) {
            if (task->id != butFor && CanAddSubTask(*task)) {
                fitting.push_back(task);
            }
        }
        if (fitting.empty()) {
            break;
        }
        OnSubTaskAdd(Hold(Copy(*engine::Random::Rules().Pick(fitting))));
    }
    std::ranges::stable_sort(runtimeActiveTasks, {},
                             [](const auto& task) { return task->complexity; });
}

bool DailyTaskEventItem::CanAddSubTask(const DailyTaskSubEventItem& task) const {
    return std::ranges::none_of(runtimeActiveTasks, [&](const auto& held) {
        return held->id == task.id || held->complexity == task.complexity;
    });
}

const DailyTaskSubEventItem* DailyTaskEventItem::GetTaskById(const std::string& task) const {
    const auto* found = engine::FindIn(tasks, task, &DailyTaskSubEventItem::id);
    return found ? *found : nullptr;
}

// --- what is saved

std::unique_ptr<EventData::SEvent> DailyTaskEventItem::CreateNewSaveData() const {
    return std::make_unique<DailyTaskData>();
}

void DailyTaskEventItem::Load(const EventData::SEvent& record) {
    IDailyTaskEventItem::Load(record);
    if (auto* own = dynamic_cast<const DailyTaskData*>(&record)) {
        for (const SDailyTask& task : own->tasks) {
            LoadTask(task, GetTaskById(task.id));
        }
    }
}

void DailyTaskEventItem::Save(EventData::SEvent& record) const {
    IDailyTaskEventItem::Save(record);
    if (auto* own = dynamic_cast<DailyTaskData*>(&record)) {
        for (const auto& task : runtimeActiveTasks) {
            if (task->IsActive() || task->IsDone()) {
                own->tasks.push_back(ToSave(*task));
            }
        }
    }
}

}  // namespace events
