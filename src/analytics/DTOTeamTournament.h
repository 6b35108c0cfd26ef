#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

struct DTOTeamTournamentEnd : AnalyticsBaseParameters {
    int rank = 0;
    int pointsEarnedUser = 0;
    int pointsEarnedTeam = 0;
    std::string groupId;
    int tournamentType = 0;
    int teamId = 0;  // 0: the player has left it
};

struct DTOTournamentProgress : AnalyticsBaseParameters {
    int stage = 0;
    int teamId = 0;
    int amount = 0;
    std::string source;
};

struct DTOTournamentStageEnd : AnalyticsBaseParameters {
    int stage = 0;
    int teamId = 0;
    int amount = 0;
    int win = 0;
    int opponentTeamId = 0;
};

struct DTOTournamentShowUp : AnalyticsBaseParameters {
    int isAuto = 0;
    int timeToEnd = 0;
    int cutscene = 0;
    std::string idTournament;
};

}  // namespace analytics
