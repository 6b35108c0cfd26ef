#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/graph/Node.h"
#include "story/graph/IStagesContainer.h"

namespace park {

// One thing that a character may do by himself.
class ActionIdleNode : public core::Node, public story::IActionsContainer {
    REFLECTED(core::Node)

    ActionIdleNode() = default;
    // Lists move them: their nodes can't be copied.
    ActionIdleNode(ActionIdleNode&&) noexcept = default;
    ActionIdleNode& operator=(ActionIdleNode&&) noexcept = default;

    std::string stageName = "idle";
    int weight = 0;  // how often, from 1 to 10; 0: never
    std::vector<std::unique_ptr<core::ConditionNode>> condition;
    std::vector<std::unique_ptr<story::ActionNode>> action;

    void SetActions(story::ActionStage& stage) override;
};

// What a character may do on days of one kind.
class IdleObject : public core::Node, public story::IStagesContainer {
    REFLECTED(core::Node)

    std::string cutSceneName = "idle1";
    std::vector<ActionIdleNode> stage;

    std::string Name() const override { return AssetName(); }
    std::string CutsceneName() const override { return cutSceneName; }
    void GetActionStages(story::Stages& stages) override;
    std::shared_ptr<story::ActionStage> GetStageByName(const std::string& name) override;
};

}  // namespace park
