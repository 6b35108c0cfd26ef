#include "events/dice/DiceConfig.h"

#include "engine/base/FindIn.h"

namespace events {

FIELDS(CellData, index, weight, productsPack)
FIELDS(BetData, Multiplier)
FIELDS(DiceConfig, rollCost, rollCostInCoins, stepsInLap, diceCount, scorePerCell, scorePerLap,
       withRewardWeight, withoutRewardWeight, lapRewards, rewardCellDatas, bets)

CellData* DiceConfig::FindGift(int cell) {
    return engine::FindIn(rewardCellDatas, cell, &CellData::index);
}

}  // namespace events
