#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// The player has looked at a profile and its cup.
struct DTOTrackProfile : AnalyticsBaseParameters {
    static constexpr const char* ACTION_OPEN = "Open";
    static constexpr const char* ACTION_CUP_TAP = "Cup_tap";
    static constexpr const char* ACTION_CUP_RECEIVED = "Cup_received";
    static constexpr const char* ACTION_CUP_UPGRADE = "Cup_upgrade";
    static constexpr const char* ACTION_REWARD_RECEIVED = "Reward_received";

    std::string action;
    std::string cupName = "none";
    int userRating = 0;
    int userTeam = 0;
    int teamRating = 0;
    int cupRank = 0;
    int cupProgress = 0;
};

}  // namespace analytics
