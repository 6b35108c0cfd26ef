#pragma once

#include "core/graph/ConditionNode.h"
#include "story/graph/ActionStage.h"

namespace story {

// A condition that knows the stage it guards.
class ConditionActionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    engine::Ref<ActionStage> ParentStage;

protected:
    ConditionActionNode() = default;
};

}  // namespace story
