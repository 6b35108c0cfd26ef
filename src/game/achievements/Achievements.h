#pragma once

#include "core/types/BoosterType.h"
#include "core/util/MonoSingleton.h"
#include "game/achievements/AchievementIds.h"

namespace game {

// Notices what the player achieves. The save remembers it, and what of it the platform's games
// service doesn't know yet: that is told as soon as the player is signed in there.
class Achievements : public core::MonoSingleton<Achievements> {
    REFLECTED(core::MonoSingleton<Achievements>)

    void LevelComleted(int level);  // of the main line
    void TrackUseBooster(core::BoosterType type);
    void BoosterUnlocked(core::BoosterType type);
    void LoseLife();

    void TryReportAchievement(AchievementIds id);  // a second time changes nothing

    // What a save tells that was played before anybody noticed.
    void CatchUp();

    void SendWaiting();
    void SendAll();  // somebody else may have signed in, whose service knows of nothing

private:
    void CountLevelsInRow();
};

}  // namespace game
