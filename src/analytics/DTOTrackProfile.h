#pragma once

#include <string>

namespace analytics {

// The player has looked at a profile and its cup.
struct DTOTrackProfile {
    std::string action;
    std::string cupName;  // "none" without one
    int userRating = 0;
    int userTeam = 0;
    int teamRating = 0;
    int cupRank = 0;
    int cupProgress = 0;
    int isClientDepositor = 0;
    std::string bundleVersion;
};

}  // namespace analytics
