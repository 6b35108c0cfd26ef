#pragma once

#include <string>

#include "engine/base/Clock.h"
#include "engine/data/DataAsset.h"

namespace settings {

// What a player gets who comes every day.
class DailyBonusSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:DailyBonusSettings";

    bool newDailyBonus = true;  // there is one at all
    int circleSize = 7;         // days in a row; then it starts again
    int minimalLevel = 5;
    std::string cutsceneName;  // the scene that brings the very first one

    // Seconds, for the reminder.
    int offsetFixed = 43200;
    int offset24 = engine::Clock::Day;
    int minOffsetDifference = 7200;

    bool oldDailyBonus = false;             // a present for who was away for long
    bool activateLocalBonusSystem = false;  // in test builds days go by the device's clock
};

}  // namespace settings
