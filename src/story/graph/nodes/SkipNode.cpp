#include "story/graph/SkipNode.h"

#include <algorithm>
#include <memory>

#include "core/graph/Holds.h"

namespace story {

// ... or as soon as all its conditions hold.
class SkipWithConditionsNode : public SkipNode {
    REFLECTED(SkipNode)

    std::vector<std::unique_ptr<core::ConditionNode>> conditions;

    bool IsOver() override {
        return SkipNode::IsOver() || std::ranges::all_of(conditions, [](const auto& condition) {
                   return core::Holds(*condition);
               });
    }
};

FIELDS(SkipNode, skipNodes)
FIELDS(SkipWithConditionsNode, conditions)

}  // namespace story
