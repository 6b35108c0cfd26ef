#include "events/kinds/DailyTasksSequenceEventItem.h"

#include <algorithm>

namespace events {

FIELDS(DailyTasksSequenceData, task)
FIELDS(DailyTasksSequenceEventItem, tasks)

DailyTaskSubEventItem* DailyTasksSequenceEventItem::GetCurrentRuntimeTask() const {
    return runtimeActiveTasks.empty() ? nullptr : runtimeActiveTasks.front().get();
}

int DailyTasksSequenceEventItem::GetCurrentIndex() const {
    const DailyTaskSubEventItem* task = GetCurrentRuntimeTask();
    return task ? std::max(IndexOf(task->id), 0) : 0;
}

int DailyTasksSequenceEventItem::IndexOf(const std::string& task) const {
    int index = 0;
    for (const DailyTaskSubEventItem* one : tasks) {
        if (one->id == task) {
            return index;
        }
        ++index;
    }
    return -1;
}

// --- one after the other

void DailyTasksSequenceEventItem::StartEvent() {
    const bool isFirst = !IsStarted();
    IDailyTaskEventItem::StartEvent();
    if (isFirst) {
        StartTaskByIndex(0);
        ShowPopup();
    }
}

// Its window comes again until the player has taken what is due.
void DailyTasksSequenceEventItem::UpdateEvent() {
    IDailyTaskEventItem::UpdateEvent();
    if (!GetCurrentRuntimeTask()) {
        StartTaskByIndex(0);
    } else if (GetCurrentRuntimeTask()->IsReadyToStart()) {
        StartSubTask(*GetCurrentRuntimeTask());
    } else if (GetCurrentRuntimeTask()->IsDone()) {
        ShowPopup();
    }
}

void DailyTasksSequenceEventItem::EndSubTask(DailyTaskSubEventItem& task) {
    Release(task);
    ReportEnd(task);
    task.Progress = 0;
    const int last = static_cast<int>(tasks.size()) - 1;
    StartTaskByIndex(std::min(IndexOf(task.id) + 1, last));
}

void DailyTasksSequenceEventItem::StartTaskByIndex(int index) {
    DailyTaskSubEventItem& next = Hold(Copy(*tasks[index]));
    if (!Ended()) {
        StartSubTask(next);
    }
}

std::string DailyTasksSequenceEventItem::Badge() const {
    return GetCurrentRuntimeTask() && GetCurrentRuntimeTask()->IsDone() ? "1" : "";
}

// --- what is saved

std::unique_ptr<EventData::SEvent> DailyTasksSequenceEventItem::CreateNewSaveData() const {
    return std::make_unique<DailyTasksSequenceData>();
}

void DailyTasksSequenceEventItem::Load(const EventData::SEvent& record) {
    IDailyTaskEventItem::Load(record);
    auto* own = dynamic_cast<const DailyTasksSequenceData*>(&record);
    const int index = own ? IndexOf(own->task.id) : -1;
    if (index >= 0) {
        LoadTask(own->task, tasks[index]);
    }
}

void DailyTasksSequenceEventItem::Save(EventData::SEvent& record) const {
    IDailyTaskEventItem::Save(record);
    auto* own = dynamic_cast<DailyTasksSequenceData*>(&record);
    if (own && GetCurrentRuntimeTask()) {
        own->task = ToSave(*GetCurrentRuntimeTask());
    }
}

}  // namespace events
