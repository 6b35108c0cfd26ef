#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "core/types/OthersText.h"
#include "engine/base/Ref.h"
#include "net/gameserver/BaseServerResponse.h"
#include "net/gameserver/JSONUtilityData.h"

namespace events {

// --- what the server says

// The player at one table.
struct UserTournamentData {
    REFLECTED()
    std::string id;
    std::string type;    // the name of a TournamentType
    std::string status;  // "active", "end", "taken"; "next": the player has won nothing there yet
    int position = 0;    // 1: the first
    int score = 0;       // with what the server doesn't know yet
    int own = 0;         // of these points, those that were won on this device
    int individual = 0;  // at a table of teams: what the player has won for theirs
    int round = 0;       // of the teams' cup
    int lostRound = 0;   // the team has lost it there; 0: it hasn't
    int wonRound = 0;    // ... or won
    int takesPart = 0;   // 1: the team is in the cup, or was until it lost
    std::int64_t start = 0;  // in seconds since 1970
    std::int64_t end = 0;
    bool onlyBestRun = false;  // of the points of several devices, the most count
};

struct TournamentUserLeaderBoardData : engine::Referable {
    REFLECTED()
    std::int64_t id = 0;
    int rank = 0;
    int aid = 0;  // the avatar; of a team, its badge
    core::OthersName name;
    int score = 0;
    bool isTeam = false;
    std::string fb;  // who it is in the friends' network
    bool mine = false;
};

struct TournamentLeaderBoardData {
    REFLECTED()
    std::string type;
    std::string id;
    int totalCount = 0;
    int pointTarget = 0;  // what a team must win together
    std::vector<TournamentUserLeaderBoardData> list;
};

// The cup of teams: who cooks against whom, in three rounds.
struct ChampionsTournamentMember {
    REFLECTED()
    std::int64_t tid = 0;  // the team
    int s = 0;             // its points
    int w = 0;             // 1: it has won
};
struct ChampionsTournamentBattle {
    REFLECTED()
    ChampionsTournamentMember t0;
    ChampionsTournamentMember t1;
    std::int64_t wtid = 0;  // who has won; 0: nobody yet
};
struct ChampionsTournamentTeamData {
    REFLECTED()
    std::int64_t tid = 0;
    core::OthersName n;  // the name
    int a = 0;           // the badge
};
struct ChampionsTournamentLeaderboardData {
    REFLECTED()
    std::vector<ChampionsTournamentBattle> r1;
    std::vector<ChampionsTournamentBattle> r2;
    std::vector<ChampionsTournamentBattle> r3;
    std::vector<ChampionsTournamentTeamData> teams;  // none: the player's isn't in the cup
};

using ChampionsTournamentLeaderBoardResponse =
    net::GameServerResponse<ChampionsTournamentLeaderboardData>;
using TournamentsResponse = net::GameServerResponse<std::vector<UserTournamentData>>;
using UserTournamentResponse = net::GameServerResponse<UserTournamentData>;
using TournamentLeaderBoardResponse =
    net::GameServerResponse<std::vector<TournamentLeaderBoardData>>;

// --- what it is asked

// Points for a table. The ledger adds the last two.
struct TournamentScoreData {
    REFLECTED()
    std::string type;
    int value = 0;
    std::string id;        // of the table; empty: the one that stands now
    int after = 0;         // so many points of this device count already
    std::int64_t won = 0;  // without an id: when, in seconds since 1970

    bool onlyBestRun = false;  // not sent: the server knows
};

class BaseTournamentRequestData : public net::JSONUtilityData {
    REFLECTED()
    bool isJoinByScore = true;
    std::string device;

    BaseTournamentRequestData();
};

class LeaderboardTournamentRequestData : public BaseTournamentRequestData {
    REFLECTED(BaseTournamentRequestData)
    std::string type;
    std::string teamTableType;
    std::vector<std::string> fbIds;
};

class TournamentMultiScoreRequestData : public BaseTournamentRequestData {
    REFLECTED(BaseTournamentRequestData)
    std::vector<TournamentScoreData> scores;
};

class ChampionsTournamentLeaderboardTournamentRequestData : public net::JSONUtilityData {
    REFLECTED()
    std::string key;  // of the table that was a round of the cup
};

class TournamentFinishRequestData : public BaseTournamentRequestData {
    REFLECTED(BaseTournamentRequestData)
    std::string id;
};

}  // namespace events
