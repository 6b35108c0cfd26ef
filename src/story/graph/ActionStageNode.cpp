#include "story/graph/ActionStageNode.h"

namespace story {

FIELDS(ActionStageNode, enable, stageName, action)

void ActionStageNode::SetActions(ActionStage& stage) {
    for (std::unique_ptr<ActionNode>& node : action) {
        if (node) {
            stage.Append(*node);
        }
    }
}

}  // namespace story
