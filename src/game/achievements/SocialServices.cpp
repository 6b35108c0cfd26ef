/*
 * Sends levels and achievements to the games service while a player is signed in, and drops the
 * call otherwise. An achievement isn't lost by that: its entry in the save stays unmarked, and
 * Achievements::SendWaiting tries it again until a success sets the mark. A level for the
 * leaderboard isn't repeated here.
 */
#include "game/achievements/SocialServices.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "game/achievements/GplayServices.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "settings/DeploymentSettings.h"

namespace game {

void SocialServices::PostLevelToLeaderBoard(int level) {
    if (GplayServices::Connected()) {
        GplayServices::Platform()->ReportScore(
            level, settings::DeploymentSettings::Get().leaderboardLevelsIdAndroid,
            [level](bool success) {
                engine::Log::Info("The games service has heard of level {0}: {1}", level, success);
            });
    }
}

static void RememberAsSent(AchievementIds id) {
    auto& reached = Saved<ProgressData>().CompletedAchievements;
    const auto sent = std::ranges::find(reached, id, &ProgressData::AchievementData::id);
    if (sent != reached.end()) {  // else another save is played by now
        sent->value = true;
    }
}

void SocialServices::CompleteAchievement(AchievementIds id) {
    const auto* data = core::Settings::Get<AchievementsData>().Find(id);
    if (data && GplayServices::Connected()) {
        // The callback keeps the id and not the entry, because the list may have grown or another
        // save may be loaded when the answer comes.
        GplayServices::Platform()->ReportProgress(*data, [id](bool success) {
            if (success) {
                RememberAsSent(id);
            }
        });
    }
}

}  // namespace game
