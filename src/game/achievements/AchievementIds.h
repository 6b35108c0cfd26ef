#pragma once

namespace game {

// What players can achieve. The numbers stand in saves.
enum class AchievementIds {
    CompleteTutorial,
    Complete3LevelWithOutFail,
    Complete5LevelWithOutFail,
    Complete10LevelWithOutFail,
    Complete15LevelWithOutFail,
    UseAnyPowerOutsideTutorial,
    UnlockBooster1,
    UnlockBooster2,
    UnlockBooster3,
    UnlockBooster4,
    UnlockBooster5,
    UnlockBooster6,
    RestoreLocation1,
    RestoreLocation2,
    RestoreLocation3,
    UnlockBooster0
};

}  // namespace game
