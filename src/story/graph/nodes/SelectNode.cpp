#include "story/graph/ActionStageNode.h"

namespace story {

// One of several branches, chosen by the writer: to try them out.
class SelectNode : public InstantNode {
    REFLECTED(InstantNode)

    std::vector<ActionStageNode> selectNodes;
    int test = 0;  // which, from 0

    void Apply() override {
        if (test >= 0 && test < std::ssize(selectNodes)) {
            selectNodes[test].SetActions(*ParentStage);
        }
    }
    bool Branches() const override { return true; }
    Skipped WhenSkipped() const override { return Skipped::Passes; }
};

FIELDS(SelectNode, selectNodes, test)

}  // namespace story
