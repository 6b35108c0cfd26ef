#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

struct DTOTournamentEnd : AnalyticsBaseParameters {
    std::string fullBundleVer = bundleVersion;
    int rank = 0;
    int score = 0;
    std::string groupId;
    int tournamentType = 0;
    std::string tournamentId;
};

struct DTOTournamentShowUpEventData : AnalyticsBaseParameters {
    int isAuto = 0;
    int timeToEnd = 0;
    int cutSceneShowed = 0;
    std::string tournamentId;

    std::string ToString() const;  // for the log
};

}  // namespace analytics
