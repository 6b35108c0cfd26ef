/*
 * A condition for graphs that compares the player's count of one booster with a set amount.
 */
#include "core/graph/ConditionNode.h"
#include "game/Boosters.h"
#include "match3/levels/conditions/LevelCondition.h"

namespace match3 {

// How many boosters of a kind the player has.
class BoosterAmountConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    core::BoosterType boosterType = core::BoosterType::Lightning;
    int boosterAmount = 0;
    ComparerType comparer = ComparerType::Equal;

    void Update() override {
        const game::Boosters* boosters = game::Boosters::Instance();
        // Without a Boosters instance the count is 0, so Equal with the default amount of 0 holds.
        const int count = boosters ? boosters->GetBoosterCount(boosterType) : 0;
        _state = Compare(count, comparer, boosterAmount);
    }
};

FIELDS(BoosterAmountConditionNode, boosterType, boosterAmount, comparer)

}  // namespace match3
