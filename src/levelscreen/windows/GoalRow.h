#pragma once

#include <vector>

#include "engine/scene/Template.h"
#include "match3/goals/CollectingTask.h"
#include "match3/levels/files/LevelTasks.h"

namespace levelscreen {

class UICollectTaskInfo;

// The goals that a level has to be won by, as its windows get them.
using MainGoals = std::vector<engine::Ref<match3::CollectingTask>>;

// The goals of a level side by side in a window. Each is a copy of a template with a
// UICollectTaskInfo.
struct GoalRow {
    // Before the level: how many are wanted.
    static void Show(engine::SceneObject& row, const engine::Template& item,
                     const std::vector<match3::LevelTask>& goals);
    // During it: how many are still missing.
    static void Show(engine::SceneObject& row, const engine::Template& item,
                     const MainGoals& goals);

private:
    static UICollectTaskInfo& Add(engine::SceneObject& row, const engine::Template& item, int id);
};

}  // namespace levelscreen
