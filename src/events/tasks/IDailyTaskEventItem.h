#pragma once

#include <cstdint>

#include "events/kinds/CollectEventItem.h"
#include "events/tasks/DailyTaskSubEventItem.h"

namespace events {

// A task as it is saved.
struct SDailyTask {
    REFLECTED()
    std::string id;
    int progress = 0;
    std::int64_t endDate = 0;  // 0: it hasn't begun
    bool rewarded = false;
};

// An event that has the player do tasks. It owns those that run, lends their counting to levels,
// and pays for them. Which ones run, and what comes after one of them, each kind says by itself.
class IDailyTaskEventItem : public CollectEventItem {
    REFLECTED(CollectEventItem)

    engine::Event<DailyTaskSubEventItem&> OnSubTaskStart;
    engine::Event<DailyTaskSubEventItem&> OnSubTaskAdd;
    engine::Event<DailyTaskSubEventItem&> OnSubTaskEnd;

    const std::vector<std::unique_ptr<DailyTaskSubEventItem>>& RuntimeActiveTasks() const {
        return runtimeActiveTasks;
    }

    virtual void StartSubTask(DailyTaskSubEventItem& task);
    // Its reward was taken, or somebody wants another one.
    virtual void EndSubTask(DailyTaskSubEventItem& task) = 0;
    // Does nothing unless it is due.
    void TakeReward(DailyTaskSubEventItem& task, events::HandOut how);

    void Init() override;
    void UpdateEvent() override;
    void EndEvent() override;  // pays what nobody has taken; its end may still be put off
    void Clear() override;
    std::vector<match3::ICoreTaskLogic*> GetCoreTaskLogics() const override;

protected:
    using Tasks = std::vector<std::unique_ptr<DailyTaskSubEventItem>>;

    static std::unique_ptr<DailyTaskSubEventItem> Copy(const DailyTaskSubEventItem& task);
    DailyTaskSubEventItem& Hold(std::unique_ptr<DailyTaskSubEventItem> task);
    void Release(DailyTaskSubEventItem& task);  // another one comes in its place
    std::vector<engine::Ref<DailyTaskSubEventItem>> Started() const;

    virtual void ReportStart(const DailyTaskSubEventItem& task) const;
    virtual void ReportEnd(const DailyTaskSubEventItem& task) const;

    static SDailyTask ToSave(const DailyTaskSubEventItem& task);
    // `original` is null when nobody knows the task any more.
    void LoadTask(const SDailyTask& saved, const DailyTaskSubEventItem* original);

    Tasks runtimeActiveTasks;

private:
    Tasks ended;  // a window, a level or a gift on its way may still hold one
};

}  // namespace events
