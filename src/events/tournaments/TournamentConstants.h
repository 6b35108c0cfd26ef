#pragma once

#include <vector>

#include "core/types/BoosterType.h"
#include "engine/data/Fields.h"

namespace events {

// How many points of a tournament a level earns, and with what.
struct TournamentConstants {
    struct BoosterScore {
        REFLECTED()
        core::BoosterType type{};
        int score = 0;
    };

    REFLECTED()
    int scoresByRocket = 20;
    std::vector<int> scoresByRainbow = {25, 100};      // alone, and mixed with another power-up
    std::vector<int> scoresByBomb = {10, 20, 30, 40};  // by radius
    int scoresByLeftMove = 10;
    std::vector<BoosterScore> scoreByBooster;
};

}  // namespace events
