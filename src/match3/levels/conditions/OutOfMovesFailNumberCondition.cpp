#include "core/graph/ConditionNode.h"
#include "match3/goals/CollectLevelLogic.h"
#include "story/graph/CompareType.h"

namespace match3 {

// How often the level that is played has run out of moves or time. Between levels it holds as it
// last did.
class OutOfMovesFailNumberCondition : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    int failNumber = 0;
    story::CompareType compareType = story::CompareType::Greater;

    void Update() override {
        if (const CollectLevelLogic* level = CollectLevelLogic::Played()) {
            _state =
                story::CompareTypeUtility::Compare(compareType, level->FailsCount(), failNumber);
        }
    }
};

FIELDS(OutOfMovesFailNumberCondition, failNumber, compareType)

}  // namespace match3
