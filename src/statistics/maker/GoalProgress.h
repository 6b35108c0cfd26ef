#pragma once

#include <string>
#include <vector>

#include "analytics/DTOLevel.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"

namespace statistics {

// How far a goal was after each quarter of a level's moves, as the maker's back office reads it:
// "03,07,12,20" for &MoveStats::currentGoal1.
inline std::string GoalProgress(const std::vector<analytics::MoveStats>& moves,
                                int analytics::MoveStats::* goal) {
    std::vector<std::string> counts;
    for (const analytics::MoveStats& stats : moves) {
        counts.push_back(engine::Format("{0:D2}", stats.*goal));
    }
    return engine::Join(counts, ",");
}

}  // namespace statistics
