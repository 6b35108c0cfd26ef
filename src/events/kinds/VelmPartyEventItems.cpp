#include <set>

#include "engine/base/FindIn.h"
#include "engine/base/Random.h"
#include "events/kinds/BaseVelmPartyEventItem.h"

namespace events {

using Task = DailyTaskSubEventItem;

template <class Infos>
static const Task* FindTask(const Infos& infos, const std::string& id) {
    const auto* found = engine::FindIn(infos, id, [](const auto& info) { return info.task->id; });
    return found ? found->task.Get() : nullptr;
}

struct VelmPartyTaskInfo {
    REFLECTED()
    int day = 1;
    engine::Ref<Task> task;
};

// Each day has its own tasks.
class VelmPartyEventItem : public BaseVelmPartyEventItem {
    REFLECTED(BaseVelmPartyEventItem)

    std::vector<VelmPartyTaskInfo> tasks;

protected:
    std::vector<const Task*> TasksOfDay(int day) const override {
        std::vector<const Task*> found;
        for (const VelmPartyTaskInfo& info : tasks) {
            if (info.day == day) {
                found.push_back(info.task);
            }
        }
        return found;
    }
    const Task* GetTaskById(const std::string& task) const override {
        return FindTask(tasks, task);
    }
};

struct RandomVelmPartyTaskInfo {
    REFLECTED()
    std::string category;
    engine::Ref<Task> task;
};

// Each day draws its tasks, none of them twice, and no two of a category.
class RandomVelmPartyEventItem : public BaseVelmPartyEventItem {
    REFLECTED(BaseVelmPartyEventItem)

    std::vector<RandomVelmPartyTaskInfo> allTasks;

protected:
    std::vector<const Task*> TasksOfDay(int) const override {
        std::vector<const RandomVelmPartyTaskInfo*> left;
        for (const RandomVelmPartyTaskInfo& info : allTasks) {
            if (!IsRunning(info.task->id)) {
                left.push_back(&info);
            }
        }
        std::vector<const Task*> drawn;
        while (std::ssize(drawn) < _tasksInOneDay && !left.empty()) {
            const RandomVelmPartyTaskInfo* one = engine::Random::Rules().Pick(left);
            drawn.push_back(one->task);
            std::erase_if(left,
                          [&](const auto* other) { return other->category == one->category; });
        }
        return drawn;
    }
    const Task* GetTaskById(const std::string& task) const override {
        return FindTask(allTasks, task);
    }
};

struct VelmPartyTaskSlot {
    REFLECTED()
    int Slot = 0;  // the day's first task is that of slot 0
    int day = 1;
    engine::Ref<Task> task;
};

// Each day has another helper, and opens as soon as all of the last one is done. Where several
// tasks have the same slot on the same day, one of them is drawn.
class VelmPartyHelpersEventItem : public BaseVelmPartyEventItem {
    REFLECTED(BaseVelmPartyEventItem)

    std::vector<VelmPartyTaskSlot> possibleTaskSlots;

    int LastOpenDay() const override {
        return std::min(GetRewardedTasksCount() / _tasksInOneDay + 1, _daysCounts);
    }

protected:
    std::vector<const Task*> TasksOfDay(int day) const override {
        std::vector<const Task*> drawn;
        for (int slot = 0; slot < _tasksInOneDay; ++slot) {
            std::vector<const Task*> fitting;
            for (const VelmPartyTaskSlot& possible : possibleTaskSlots) {
                if (possible.Slot == slot && possible.day == day) {
                    fitting.push_back(possible.task);
                }
            }
            if (!fitting.empty()) {
                drawn.push_back(engine::Random::Rules().Pick(fitting));
            }
        }
        return drawn;
    }
    const Task* GetTaskById(const std::string& task) const override {
        return FindTask(possibleTaskSlots, task);
    }
};

FIELDS(VelmPartyTaskInfo, day, task)
FIELDS(VelmPartyEventItem, tasks)
FIELDS(RandomVelmPartyTaskInfo, category, task)
FIELDS(RandomVelmPartyEventItem, allTasks)
FIELDS(VelmPartyTaskSlot, Slot, day, task)
FIELDS(VelmPartyHelpersEventItem, possibleTaskSlots)

}  // namespace events
