#include "story/graph/ActionStageNode.h"

namespace story {

// More nodes, behind all that wait in this stage.
class ContinueStageNode : public InstantNode {
    REFLECTED(InstantNode)

    ActionStageNode node;

    void Apply() override { node.SetActions(*ParentStage); }
    bool Branches() const override { return true; }
    Skipped WhenSkipped() const override { return Skipped::Passes; }
};

FIELDS(ContinueStageNode, node)

}  // namespace story
