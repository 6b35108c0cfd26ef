#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"
#include "core/types/Match3Type.h"

namespace analytics {

// How the player is doing at the tables of the day, the week and the month.
struct TrackTournamentData {
    int bundleVersion = 0;
    int levelVersion = 0;
    std::string ABGroupName;
    bool isTutorial = false;
    core::Match3Type type = core::Match3Type::Default;
    std::string key;
    int levelId = 0;
    std::string group_id_d;
    std::string group_id_w;
    std::string group_id_m;
    int score_rec = 0;
    int score_d = 0;
    int score_w = 0;
    int score_m = 0;
    int ranking_d = 0;
    int ranking_w = 0;
    int ranking_m = 0;
    bool isDepositor = false;
    bool tour_leaderb = false;
    bool hint = false;
};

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
