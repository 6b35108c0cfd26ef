/*
 * Fills a row with one item per goal: bare counts for a level's tasks, collected and needed
 * amounts for goals in play.
 */
#include "match3/windows/GoalRow.h"

#include "match3/hud/UICollectTaskInfo.h"

namespace match3 {

UICollectTaskInfo& GoalRow::Add(engine::SceneObject& row, const engine::Template& item, int id) {
    UICollectTaskInfo& shown = *item.Make(&row).Get<UICollectTaskInfo>();
    shown.SetIcon(id);
    return shown;
}

void GoalRow::Show(engine::SceneObject& row, const engine::Template& item,
                   const std::vector<LevelTask>& goals) {
    // Clears the items of an earlier call, which would otherwise stay beside the new ones.
    row.DestroyChildren();
    for (const LevelTask& goal : goals) {
        Add(row, item, goal.id).SetData(goal.count);
    }
}

void GoalRow::Show(engine::SceneObject& row, const engine::Template& item, const MainGoals& goals) {
    row.DestroyChildren();
    for (CollectingTask* goal : goals) {
        // Empty places and negative targets get no item; 0 is a valid target.
        if (goal && goal->TargetId >= 0) {
            Add(row, item, goal->TargetId).SetData(goal->Collected(), goal->Need());
        }
    }
}

}  // namespace match3
