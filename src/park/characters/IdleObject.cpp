#include "park/characters/IdleObject.h"

#include "engine/base/FindIn.h"
#include "story/graph/ConditionActionNode.h"

namespace park {

FIELDS(ActionIdleNode, stageName, weight, condition, action)
FIELDS(IdleObject, cutSceneName, stage)

void ActionIdleNode::SetActions(story::ActionStage& stage) {
    stage.Name = stageName;
    stage.BaseWeight = weight;
    stage.Weight = weight;
    for (auto& each : condition) {
        if (each) {
            if (auto* guard = dynamic_cast<story::ConditionActionNode*>(each.get())) {
                guard->ParentStage = &stage;
            }
            stage.Conditions.emplace_back(each.get());
        }
    }
    for (auto& each : action) {
        if (each) {
            stage.Append(*each);
        }
    }
}

static std::shared_ptr<story::ActionStage> Fill(ActionIdleNode& node) {
    auto stage = std::make_shared<story::ActionStage>();
    node.SetActions(*stage);
    return stage;
}

void IdleObject::GetActionStages(story::Stages& stages) {
    for (ActionIdleNode& node : stage) {
        stages.push_back(Fill(node));
    }
}

std::shared_ptr<story::ActionStage> IdleObject::GetStageByName(const std::string& name) {
    ActionIdleNode* node = engine::FindIn(stage, name, &ActionIdleNode::stageName);
    return node ? Fill(*node) : nullptr;
}

}  // namespace park
