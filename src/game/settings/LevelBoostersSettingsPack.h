#pragma once

#include <string>
#include <vector>

#include "core/types/BoosterType.h"
#include "engine/data/DataAsset.h"

namespace game {

// Which booster helps a player who has lost a level several times, for every level of every line.
class LevelBoostersSettingsPack : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:LevelBoostersSettingsPack";

    struct LevelBoosterSettings {
        REFLECTED()
        int level = 0;
        int upTo = 0;            // in a file: the same for each level from there to here
        bool byDefault = false;  // as the first level of the first line
        core::BoosterType boosterType = core::BoosterType::Lightning;
        bool randomBooster = false;  // one of those that are chosen before a level
        int boosterCount = 3;

        // How many defeats in a row lead to each price of the booster.
        std::vector<int> failsCount{4};

        int Length() const { return static_cast<int>(failsCount.size()); }
        core::BoosterType GetBoosterType() const;  // a random one is drawn in each call
    };

    struct LevelBoosterSettingsList {
        REFLECTED()
        std::string key;  // of the line; empty for the main one
        std::vector<LevelBoosterSettings> value;
    };
    std::vector<LevelBoosterSettingsList> levelBoosterSettingsList;

    void WhenRead() override;

    // Null for a level or a line that isn't there.
    const LevelBoosterSettings* GetElement(const std::string& key, int level) const;
    const LevelBoosterSettings* SelectElement(const std::string& key, int level) const;
    const LevelBoosterSettingsList* GetLevels(const std::string& key) const;
    int GetLevelsCount(const std::string& key) const;
};

}  // namespace game
