#pragma once

#include "game/achievements/AchievementIds.h"

namespace game {

// Tells the platform's games service how far the player is. Nothing happens for who isn't signed in
// there.
struct SocialServices {
    static void PostLevelToLeaderBoard(int level);

    // The save remembers that the service has it.
    static void CompleteAchievement(AchievementIds id);
};

}  // namespace game
