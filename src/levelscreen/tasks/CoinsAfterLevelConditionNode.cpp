/*
 * Compares a set amount with the coins that StandardTaskLogic counted after the moves were
 * converted.
 */
#include "core/graph/ConditionNode.h"
#include "core/types/ComparerType.h"
#include "levelscreen/tasks/StandardTaskLogic.h"
#include "match3/moves/SessionAssistant.h"

namespace levelscreen {

// The player's coins, once the moves that are left have become coins too.
class CoinsAfterLevelConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    int coinsAmount = 0;
    core::ComparerType comparer = core::ComparerType::Equal;

    bool GetState() const override {
        const StandardTaskLogic* level =
            match3::SessionAssistant::HasMain()
                ? match3::SessionAssistant::Main().Object().Get<StandardTaskLogic>()
                : nullptr;
        // Without a session, or a StandardTaskLogic in it, the condition is false whatever the
        // comparer. Until SendRewardsAfterConvert has run, the count compared is 0.
        return level && Compare(level->CoinsAfterConvert(), comparer, coinsAmount);
    }
};

FIELDS(CoinsAfterLevelConditionNode, coinsAmount, comparer)

}  // namespace levelscreen
