/*
 * Looks up, in a list kept as a data asset, the ids by which the games services know an
 * achievement.
 */
#include "game/achievements/AchievementsData.h"

#include <algorithm>

namespace game {

NAMES(AchievementIds, CompleteTutorial, Complete3LevelWithOutFail, Complete5LevelWithOutFail,
      Complete10LevelWithOutFail, Complete15LevelWithOutFail, UseAnyPowerOutsideTutorial,
      UnlockBooster1, UnlockBooster2, UnlockBooster3, UnlockBooster4, UnlockBooster5,
      UnlockBooster6, RestoreLocation1, RestoreLocation2, RestoreLocation3, UnlockBooster0)
FIELDS(AchievementsData::AchievementData, FIELD_AS(Uid, "uid"), FIELD_AS(GplayId, "gplayId"),
       FIELD_AS(IosId, "iosId"), quest)
FIELDS(AchievementsData, achievements)

const AchievementsData::AchievementData* AchievementsData::Find(AchievementIds id) const {
    // With duplicates the first entry wins. The pointer leads into `achievements`, so it holds
    // only until that list changes.
    const auto found = std::ranges::find(achievements, id, &AchievementData::Uid);
    return found == achievements.end() ? nullptr : &*found;
}

}  // namespace game
