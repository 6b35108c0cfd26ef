#include "story/graph/SkipNode.h"

#include <memory>

#include "core/graph/Holds.h"

namespace story {

// ... or as soon as all its conditions hold.
class SkipWithConditionsNode : public SkipNode {
    REFLECTED(SkipNode)

    std::vector<std::unique_ptr<core::ConditionNode>> conditions;

    bool IsOver() override { return SkipNode::IsOver() || core::AllHold(conditions); }
};

FIELDS(SkipNode, skipNodes)
FIELDS(SkipWithConditionsNode, conditions)

}  // namespace story
