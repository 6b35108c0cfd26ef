#pragma once

namespace game {

// The numbers stand in data.
enum class RewardType {
    Coins = 0,
    BoosterHammer = 1,
    BoosterTwoBombs = 2,
    BoosterLightning = 3,
    BoosterDynamiteAndLightning = 4,
    LivesRefill = 5,
    OneLiveRefill = 6,
    RandomCoins = 7,
    Lives = 8,
    UnlimitedLives = 9,
    BoosterCrossRocket = 10,
    BoosterGlove = 11,
    Cutscene = 100,
    DiceTickets = 101
};

}  // namespace game
