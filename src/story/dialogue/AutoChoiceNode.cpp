#include "story/dialogue/DialogueSystem.h"
#include "story/graph/ActionStageNode.h"

namespace story {

// What follows depends on what the player has decided: the first that holds.
class AutoChoiceNode : public InstantNode {
    REFLECTED(InstantNode)

    struct AutoChoiceData {
        REFLECTED()
        CompareType compareType = CompareType::Equal;
        core::IntValue compareValue;
        ActionStageNode node;

        std::string Fault() const { return DialogueSystem::FaultOf(compareValue); }
    };
    std::vector<AutoChoiceData> choiceDatas;

    void Apply() override {
        const DialogueUserStorage& decided = DialogueSystem::Instance()->Storage();
        for (AutoChoiceData& choice : choiceDatas) {
            if (decided.CompareValue(choice.compareValue, choice.compareType)) {
                choice.node.SetActions(*ParentStage);
                return;
            }
        }
    }
    bool Branches() const override { return true; }
};

FIELDS(AutoChoiceNode::AutoChoiceData, compareType, compareValue, node)
FIELDS(AutoChoiceNode, choiceDatas)

}  // namespace story
