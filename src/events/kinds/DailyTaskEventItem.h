#pragma once

#include <functional>

#include "events/tasks/IDailyTaskEventItem.h"

namespace events {

struct DailyTaskData : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    std::vector<SDailyTask> tasks;
};

// Some tasks run side by side, each of another weight. Whoever has done one, or pays to be rid of
// it, gets another in its place.
class DailyTaskEventItem : public IDailyTaskEventItem {
    REFLECTED(IDailyTaskEventItem)

    int subTaskActiveCount = 3;
    bool subTaskAutoStart = true;               // when the player sees it; no: with its button
    engine::Refs<DailyTaskSubEventItem> tasks;  // to draw from

    void StartEvent() override;
    void UpdateEvent() override;
    void EndSubTask(DailyTaskSubEventItem& task) override;

    std::string Badge() const override;  // how many ask for the player

    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    void GenerateTasks(const std::string& butFor = "");
    bool CanAddSubTask(const DailyTaskSubEventItem& task) const;
    const DailyTaskSubEventItem* GetTaskById(const std::string& task) const;
};

}  // namespace events
