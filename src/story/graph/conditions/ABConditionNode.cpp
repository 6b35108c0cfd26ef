#include <algorithm>

#include "core/graph/ConditionNode.h"
#include "game/save/SavePart.h"
#include "game/settings/ABTestEventData.h"

namespace story {

// Whether the server has put the player into that group.
class ABConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    std::string abTestGroupName;

    void Update() override {
        const auto& groups = game::Saved<game::ABTestEventData>().ids;
        _state = std::ranges::find(groups, abTestGroupName) != groups.end();
    }
};

FIELDS(ABConditionNode, abTestGroupName)

}  // namespace story
