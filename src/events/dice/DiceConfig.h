#pragma once

#include <vector>

#include "game/products/ProductsPack.h"

namespace events {

// A letterbox with something in it.
struct CellData {
    REFLECTED()
    int index = 1;     // its place on the way; at the start, 0, lies what a round brings
    float weight = 1;  // how often the dice choose it among those in their reach
    game::ProductsPack productsPack;
};

// A stake. The roll costs so many times as much; so do steps count, and letterboxes hold.
struct BetData {
    REFLECTED()
    int Multiplier = 1;
};

// The dice board, as its file tells it.
struct DiceConfig {
    REFLECTED()
    int rollCost = 10;         // stamps
    int rollCostInCoins = 50;  // for whoever has too few of them
    int stepsInLap = 20;
    int diceCount = 2;  // together they go no further than once around
    int scorePerCell = 10;
    int scorePerLap = 100;

    // Of three rolls one leads to a gift, where gifts and empty letterboxes are in reach.
    float withRewardWeight = 1;
    float withoutRewardWeight = 2;

    std::vector<game::ProductsPack> lapRewards;  // for each round the next one, then from the start
    std::vector<CellData> rewardCellDatas;
    std::vector<BetData> bets;  // the lowest first

    CellData* FindGift(int cell);  // null: there is nothing but post
};

}  // namespace events
