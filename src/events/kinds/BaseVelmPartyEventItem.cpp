#include "events/kinds/BaseVelmPartyEventItem.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOVelmPartyTask.h"
#include "events/Days.h"

namespace events {

FIELDS(VelmPartyDailyTaskData, tasks, daysStarted)
FIELDS(BaseVelmPartyEventItem, _tasksInOneDay, _daysCounts)

// --- days

int BaseVelmPartyEventItem::GetCurrentEventDay() const {
    return Days::OfParty(StartDate());
}

int BaseVelmPartyEventItem::LastOpenDay() const {
    return std::min(GetCurrentEventDay(), _daysCounts);
}

bool BaseVelmPartyEventItem::StartNewTasksIfPossible() {
    const int before = _daysStarted;
    while (_daysStarted < LastOpenDay()) {
        ++_daysStarted;
        for (const DailyTaskSubEventItem* task : TasksOfDay(_daysStarted)) {
            DailyTaskSubEventItem& added = Hold(Copy(*task));
            OnSubTaskAdd(added);
            StartSubTask(added);
        }
    }
    return _daysStarted > before;
}

int BaseVelmPartyEventItem::GetTaskDay(const DailyTaskSubEventItem& task) const {
    const auto place =
        std::ranges::find(runtimeActiveTasks, &task, [](const auto& one) { return one.get(); });
    return static_cast<int>(place - runtimeActiveTasks.begin()) / _tasksInOneDay + 1;
}

bool BaseVelmPartyEventItem::IsRunning(const std::string& task) const {
    return std::ranges::any_of(runtimeActiveTasks,
                               [&](const auto& one) { return one->id == task; });
}

bool BaseVelmPartyEventItem::IsAnyTaskCompletedRecently() const {
    return std::ranges::any_of(runtimeActiveTasks, [](const auto& task) {
        return task->IsRewardDue() && task->PrevProgress < task->maxProgress;
    });
}

// --- its life

// At each later start of the game, UpdateEvent() opens the days that are new and shows them.
void BaseVelmPartyEventItem::StartEvent() {
    const bool isFirst = !IsStarted();
    IDailyTaskEventItem::StartEvent();
    if (isFirst) {
        StartNewTasksIfPossible();
    }
}

void BaseVelmPartyEventItem::UpdateEvent() {
    IDailyTaskEventItem::UpdateEvent();
    const bool isNewDay = StartNewTasksIfPossible() && _daysStarted > 1;
    if (isNewDay || IsAnyTaskCompletedRecently()) {
        ShowPopup();
    }
}

void BaseVelmPartyEventItem::EndEvent() {
    for (const auto& task : runtimeActiveTasks) {
        if (!task->isRewardReceived && !task->IsDone()) {
            ReportEnd(*task);
        }
    }
    IDailyTaskEventItem::EndEvent();
}

// It stays in the list, where its day shows it.
void BaseVelmPartyEventItem::EndSubTask(DailyTaskSubEventItem& task) {
    task.EndEvent();
    AddProgress(1);
    OnSubTaskEnd(task);
    ReportEnd(task);
    OnUpdateEvent();
}

std::string BaseVelmPartyEventItem::Badge() const {
    const auto due = std::ranges::count_if(runtimeActiveTasks,
                                           [](const auto& task) { return task->IsRewardDue(); });
    return due > 0 ? std::to_string(due) : "";
}

// --- what is saved

std::unique_ptr<EventData::SEvent> BaseVelmPartyEventItem::CreateNewSaveData() const {
    return std::make_unique<VelmPartyDailyTaskData>();
}

void BaseVelmPartyEventItem::Load(const EventData::SEvent& record) {
    IDailyTaskEventItem::Load(record);
    if (auto* own = dynamic_cast<const VelmPartyDailyTaskData*>(&record)) {
        _daysStarted = own->daysStarted;
        for (const SDailyTask& task : own->tasks) {
            LoadTask(task, GetTaskById(task.id));
        }
    }
}

void BaseVelmPartyEventItem::Save(EventData::SEvent& record) const {
    IDailyTaskEventItem::Save(record);
    if (auto* own = dynamic_cast<VelmPartyDailyTaskData*>(&record)) {
        own->daysStarted = _daysStarted;
        for (const auto& task : runtimeActiveTasks) {
            own->tasks.push_back(ToSave(*task));
        }
    }
}

// --- statistics

void BaseVelmPartyEventItem::ReportStart(const DailyTaskSubEventItem& task) const {
    analytics::AnalyticsController::Call(
        &analytics::IVelmPartyDailyTaskHandler::StartDailyTask,
        {.taskId = task.id, .taskDay = GetTaskDay(task), .amount = task.maxProgress});
}

void BaseVelmPartyEventItem::ReportEnd(const DailyTaskSubEventItem& task) const {
    analytics::AnalyticsController::Call(&analytics::IVelmPartyDailyTaskHandler::EndDailyTask,
                                         {.taskId = task.id,
                                          .taskDay = GetTaskDay(task),
                                          .completed = task.isRewardReceived ? 1 : 0,
                                          .amount = task.maxProgress,
                                          .amountCollected = task.Progress});
}

}  // namespace events
