#include "story/graph/ActionNode.h"

namespace mainscreen {

// Tells the device's games service what the player has reached, once in a player's life.
class UnlockAchievementNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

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

    AchievementIds achievementId = AchievementIds::CompleteTutorial;

    void Apply() override {
        // Awaits Achievements: TryReportAchievement(achievementId), with its own AchievementIds.
    }
};

NAMES(UnlockAchievementNode::AchievementIds, CompleteTutorial, Complete3LevelWithOutFail,
      Complete5LevelWithOutFail, Complete10LevelWithOutFail, Complete15LevelWithOutFail,
      UseAnyPowerOutsideTutorial, UnlockBooster1, UnlockBooster2, UnlockBooster3, UnlockBooster4,
      UnlockBooster5, UnlockBooster6, RestoreLocation1, RestoreLocation2, RestoreLocation3,
      UnlockBooster0)
FIELDS(UnlockAchievementNode, achievementId)

}  // namespace mainscreen
