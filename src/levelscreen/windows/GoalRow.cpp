/*
 * Fills a row with one copy of the template for each goal. Both ways of showing empty the row
 * first, so they can be called again for the same row.
 */
#include "levelscreen/windows/GoalRow.h"

#include "levelscreen/hud/UICollectTaskInfo.h"

namespace levelscreen {

UICollectTaskInfo& GoalRow::Add(engine::SceneObject& row, const engine::Template& item, int id) {
    UICollectTaskInfo& shown = *item.Make(&row).Get<UICollectTaskInfo>();
    shown.SetIcon(id);
    return shown;
}

void GoalRow::Show(engine::SceneObject& row, const engine::Template& item,
                   const std::vector<match3::LevelTask>& goals) {
    row.DestroyChildren();
    for (const match3::LevelTask& goal : goals) {
        Add(row, item, goal.id).SetData(goal.count);
    }
}

void GoalRow::Show(engine::SceneObject& row, const engine::Template& item, const MainGoals& goals) {
    row.DestroyChildren();
    for (match3::CollectingTask* goal : goals) {
        // Empty references and goals with a negative target get no place in the row.
        if (goal && goal->TargetId >= 0) {
            Add(row, item, goal->TargetId).SetData(goal->Collected(), goal->Need());
        }
    }
}

}  // namespace levelscreen
