#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "game/achievements/AchievementIds.h"

namespace game {

// What the games services call the achievements.
class AchievementsData : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "achievementsData";

    struct AchievementData {
        REFLECTED()
        AchievementIds Uid = AchievementIds::CompleteTutorial;
        std::string GplayId;
        std::string IosId;
        std::string quest;  // of the story, which brings it when it is complete; empty: none does
    };
    std::vector<AchievementData> achievements;

    const AchievementData* Find(AchievementIds id) const;  // null: the services don't know it
};

}  // namespace game
