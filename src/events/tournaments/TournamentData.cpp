#include "events/tournaments/TournamentData.h"

#include "engine/base/Device.h"

namespace events {

FIELDS(UserTournamentData, id, type, FIELD_AS(status, "st"), FIELD_AS(position, "n"),
       FIELD_AS(score, "s"), own, FIELD_AS(individual, "su"), FIELD_AS(round, "rd"),
       FIELD_AS(lostRound, "lr"), FIELD_AS(wonRound, "wr"), FIELD_AS(takesPart, "te"),
       FIELD_AS(start, "bt"), FIELD_AS(end, "et"), onlyBestRun)
FIELDS(TournamentUserLeaderBoardData, id, rank, aid, name, score, isTeam, fb, mine)
FIELDS(TournamentLeaderBoardData, type, id, totalCount, pointTarget, list)
FIELDS(TournamentScoreData, type, value, id, after, won)
FIELDS(BaseTournamentRequestData, isJoinByScore, device)
FIELDS(LeaderboardTournamentRequestData, type, teamTableType, fbIds)
FIELDS(TournamentMultiScoreRequestData, scores)
FIELDS(ChampionsTournamentLeaderboardTournamentRequestData, key)
FIELDS(TournamentFinishRequestData, id)

BaseTournamentRequestData::BaseTournamentRequestData() : device(engine::Device::Id()) {}

FIELDS(ChampionsTournamentMember, tid, s, w)
FIELDS(ChampionsTournamentBattle, t0, t1, wtid)
FIELDS(ChampionsTournamentTeamData, tid, n, a)
FIELDS(ChampionsTournamentLeaderboardData, r1, r2, r3, teams)

}  // namespace events
