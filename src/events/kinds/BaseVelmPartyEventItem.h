#pragma once

#include "events/tasks/IDailyTaskEventItem.h"

namespace events {

struct VelmPartyDailyTaskData : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    std::vector<SDailyTask> tasks;
    int daysStarted = 0;
};

// A party of some days. Each brings a few tasks, which stay until they are done. Every reward that
// the player takes counts towards the gifts of its RewardPart, and with the last gift it is over.
// Its kinds say when a day opens, and what is to be done on it.
class BaseVelmPartyEventItem : public IDailyTaskEventItem {
    REFLECTED(IDailyTaskEventItem)

    int _tasksInOneDay = 3;
    int _daysCounts = 5;

    int GetCurrentEventDay() const;  // from 1 on
    int GetTotalTasksCount() const { return _tasksInOneDay * _daysCounts; }
    int GetRewardedTasksCount() const { return Progress(); }
    int GetTaskDay(const DailyTaskSubEventItem& task) const;
    virtual int LastOpenDay() const;  // up to that one it may be helped today
    int DaysStarted() const { return _daysStarted; }

    // Opens the days that are due. False: there was none.
    bool StartNewTasksIfPossible();
    bool IsAnyTaskCompletedRecently() const;  // done, and no window has shown it yet

    bool IsEventEnd() const override { return HasAllGifts() || IDailyTaskEventItem::IsEventEnd(); }
    void StartEvent() override;
    void UpdateEvent() override;
    void EndEvent() override;
    void EndSubTask(DailyTaskSubEventItem& task) override;

    std::string Badge() const override;  // how many rewards wait

    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

protected:
    virtual std::vector<const DailyTaskSubEventItem*> TasksOfDay(int day) const = 0;
    virtual const DailyTaskSubEventItem* GetTaskById(const std::string& task) const = 0;
    bool IsRunning(const std::string& task) const;

    void ReportStart(const DailyTaskSubEventItem& task) const override;
    void ReportEnd(const DailyTaskSubEventItem& task) const override;

private:
    int _daysStarted = 0;
};

}  // namespace events
