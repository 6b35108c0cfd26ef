#pragma once

#include "events/tasks/IDailyTaskEventItem.h"

namespace events {

struct DailyTasksSequenceData : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    SDailyTask task;
};

// One task after the other. The last one has no end: it comes again.
class DailyTasksSequenceEventItem : public IDailyTaskEventItem {
    REFLECTED(IDailyTaskEventItem)

    engine::Refs<DailyTaskSubEventItem> tasks;  // at least one

    DailyTaskSubEventItem* GetCurrentRuntimeTask() const;  // null before the first
    int GetCurrentIndex() const;                           // in `tasks`

    void StartEvent() override;
    void UpdateEvent() override;
    void EndSubTask(DailyTaskSubEventItem& task) override;

    std::string Badge() const override;

    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    int IndexOf(const std::string& task) const;  // -1: nobody knows it any more
    void StartTaskByIndex(int index);
};

}  // namespace events
