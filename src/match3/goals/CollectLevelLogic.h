#pragma once

#include "match3/goals/CollectingTask.h"
#include "match3/levels/LevelLogic.h"

namespace match3 {

// The rules of every level that is played: those of LevelLogic, and its goals. It is won when all
// of them are reached and all mechanics are complete.
class CollectLevelLogic : public LevelLogic {
    REFLECTED(LevelLogic)

    // Of the level that is played; null when that has other rules.
    static CollectLevelLogic* Played();

    // In the order in which they are shown, and in which they take what is collected.
    const std::vector<engine::Ref<CollectingTask>>& TaskList() const { return _taskList; }
    std::vector<engine::Ref<CollectingTask>> GetMainTaskList() const;
    CollectingTask* GetTask(int targetId) const;  // the first; null when there is none

    // Makes one and adds it. What comes after the level's start also needs its slot in the HUD.
    template <class Task>
    Task& Make(int targetId, int need, int priority = 0) {
        Task& task = Object().template Add<Task>();
        task.TargetId = targetId;
        task.SetNeed(need);
        task.SetPriority(priority);
        AddTask(task);
        return task;
    }
    void AddTask(CollectingTask& task);
    void RemoveTask(CollectingTask& task);  // it isn't destroyed
    void SortTasksByPriority();
    static int GetPriority(const std::vector<PieceNumber>& order, int id);  // 0 for who isn't in it
    void UpdateCollectingDataInHUD();

    void Initialize(FieldData& data, bool again) override;
    // The level goes on with another part. Its goals are made by whoever moves it on.
    void ReInitialize(FieldData& data);

    bool IsPlaying() const override { return true; }
    bool IsComplete() const override;
    bool Collect(const CollectItemData& item) override;
    bool CollectionItem(int id) const override;
    bool CanReplaceItem(int id) const override;
    void ForceFinish() override;
    void WhenDestroyed() override;

protected:
    Slot* GetRandomSlotToReplaceChipByRainbow() const override;
    bool CheckNextLevel() override;

private:
    void MakeGoals(const FieldData& data);
    bool IsTarget(const Slot& slot) const;
    bool CheckId(const Chip& chip) const;
    void OnTaskUpdate(CollectingTask& task);
    void OnTaskComplete(CollectingTask& task);
    void Forget(CollectingTask& task);

    std::vector<engine::Ref<CollectingTask>> _taskList;
};

}  // namespace match3
