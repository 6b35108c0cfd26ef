#include "core/graph/ConditionNode.h"

namespace story {

// Always the same answer.
class DummyCondition : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    bool state = false;

    void Update() override { _state = state; }
};

FIELDS(DummyCondition, state)

}  // namespace story
