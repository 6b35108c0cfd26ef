#include <algorithm>

#include "core/util/Settings.h"
#include "match3/goals/TaskDataBase.h"
#include "match3/levels/files/LevelTasks.h"
#include "tools/editor/fields/ReadableName.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "tools/editor/toolbar/DataInputTool.h"

namespace tools {

using match3::Goal;

// How much of one kind the level asks for; with 0 that is no goal.
class GoalTool : public DataInputTool {
    REFLECTED(DataInputTool)

    int Count = 0;

    match3::PieceNumber kind{};

    std::vector<std::string> Fields() const override { return {"Count"}; }

    void OnBeforeEdit() override {
        constexpr int Usual = 10;
        Goal* goal = Find([this](const Goal& one) { return one.count > 0 && one.colorId == kind; });
        Count = goal ? goal->count : Usual;
    }

    void OnEndEdit() override {
        Goal* goal = Find([this](const Goal& one) { return one.count > 0 && one.colorId == kind; });
        goal = goal ? goal : Find([](const Goal& one) { return one.count <= 0; });
        if (goal) {
            *goal = Count > 0 ? Goal{kind, Count} : Goal();
        }
        match3::FieldData& level = creator->targetData->levelData;
        level.goalPriority.goals.values.clear();
        for (const Goal& wanted : match3::LevelTasks::Wanted(level)) {
            level.goalPriority.goals.values.push_back(wanted.colorId);
        }
        DataInputTool::OnEndEdit();
        if (!goal) {
            creator->ShowTooltip("Three goals are the most.");
        }
    }

private:
    template <class Test>
    Goal* Find(Test test) const {
        match3::FieldData& level = creator->targetData->levelData;
        Goal* const goals[]{&level.goal1, &level.goal2, &level.goal3};
        const auto found = std::ranges::find_if(goals, [&](Goal* goal) { return test(*goal); });
        return found == std::end(goals) ? nullptr : *found;
    }
};
FIELDS(GoalTool, Count)

// A tool for each kind of goal that there is.
class GoalsTool : public CreatorTool {
    REFLECTED(CreatorTool)

    void Init(engine::SceneObject& parent) override {
        for (const match3::TaskData& kind : core::Settings::Get<match3::TaskDataBase>().taskDatas) {
            GoalTool& goal = *goals.emplace_back(std::make_unique<GoalTool>());
            goal.kind = match3::PieceNumber{kind.id};
            goal.tooltip = "Goal: " + ReadableName(kind.name);
            goal.art = {kind.icon};
            goal.Init(parent);
        }
    }

private:
    std::vector<std::unique_ptr<GoalTool>> goals;
};
FIELDS(GoalsTool)

}  // namespace tools
