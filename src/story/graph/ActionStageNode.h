#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/graph/Node.h"
#include "story/graph/IStagesContainer.h"

namespace story {

// A stage as a file tells it.
class ActionStageNode : public core::Node, public IActionsContainer {
    REFLECTED(core::Node)

    ActionStageNode() = default;
    // Lists move them: their nodes can't be copied.
    ActionStageNode(ActionStageNode&&) noexcept = default;
    ActionStageNode& operator=(ActionStageNode&&) noexcept = default;

    bool enable = true;
    std::string stageName;
    std::vector<std::unique_ptr<ActionNode>> action;

    void SetActions(ActionStage& stage) override;
};

}  // namespace story
