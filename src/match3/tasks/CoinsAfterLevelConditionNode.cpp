/*
 * A graph condition that compares the coins StandardTaskLogic holds after the conversion with a
 * set amount. The logic is looked up on the session's object at each call.
 */
#include "core/graph/ConditionNode.h"
#include "core/types/ComparerType.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/tasks/StandardTaskLogic.h"

namespace match3 {

// The player's coins, once the moves that are left have become coins too.
class CoinsAfterLevelConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    int coinsAmount = 0;
    core::ComparerType comparer = core::ComparerType::Equal;

    bool GetState() const override {
        const StandardTaskLogic* level =
            SessionAssistant::HasMain() ? SessionAssistant::Main().Object().Get<StandardTaskLogic>()
                                        : nullptr;
        // Without a session or such a logic the answer is false, whatever the comparer. Until the
        // converted rewards have been sent the coins are 0, so Equal with an amount of 0 holds.
        return level && Compare(level->CoinsAfterConvert(), comparer, coinsAmount);
    }
};

FIELDS(CoinsAfterLevelConditionNode, coinsAmount, comparer)

}  // namespace match3
