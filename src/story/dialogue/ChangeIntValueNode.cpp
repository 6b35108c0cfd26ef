#include "story/dialogue/DialogueSystem.h"
#include "story/graph/ActionNode.h"

namespace story {

// Remembers what the player has decided.
class ChangeIntValueNode : public InstantNode {
    REFLECTED(InstantNode)

    core::IntValue value;

    void Apply() override { DialogueSystem::Instance()->Storage().SetIntValue(value); }

    std::string Fault() const { return DialogueSystem::FaultOf(value); }
};

FIELDS(ChangeIntValueNode, value)

}  // namespace story
