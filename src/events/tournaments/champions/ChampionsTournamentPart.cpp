#include "events/tournaments/champions/ChampionsTournamentPart.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOTeamTournament.h"
#include "engine/base/FindIn.h"
#include "events/tournaments/TournamentGameServer.h"
#include "social/teams/TeamsController.h"

namespace events {

FIELDS(ChampionsTournamentPart, loseRewards)

void ChampionsTournamentPart::InitializeByData(const UserTournamentData& data,
                                               TournamentStatus status) {
    TeamsTournamentRewardPart::InitializeByData(data, status);
    Round = data.round;
    LoseRound = data.lostRound;
    WinRound = data.wonRound;
    TeamExist = data.takesPart == 1;
}

bool ChampionsTournamentPart::TakesPoints() const {
    return Status != TournamentStatus::none && TeamsTournamentRewardPart::TakesPoints();
}

game::ProductsPack* ChampionsTournamentPart::GetReward() {
    auto& packs = LoseRound > 0 ? loseRewards : rewards;
    auto* gift = engine::FindIn(packs, Round - 1, &RewardEventData::level);
    return gift ? &gift->pack : nullptr;
}

// --- for statistics

using Member = ChampionsTournamentMember;

static void TrackStageEnd(const Member& mine, const Member& opponent, int stage) {
    analytics::DTOTournamentStageEnd end;
    end.stage = stage;
    end.teamId = static_cast<int>(mine.tid);
    end.amount = mine.s;
    end.win = mine.w;
    end.opponentTeamId = static_cast<int>(opponent.tid);
    analytics::AnalyticsController::Call(&analytics::ITeamTournamentHandler::TournamentStageEnd,
                                         end);
}

// The player may have another team by now, which wasn't in that round.
static void TrackBattle(const std::vector<ChampionsTournamentBattle>& round, std::int64_t team,
                        int stage) {
    for (const ChampionsTournamentBattle& battle : round) {
        if (battle.t0.tid == team) {
            return TrackStageEnd(battle.t0, battle.t1, stage);
        }
        if (battle.t1.tid == team) {
            return TrackStageEnd(battle.t1, battle.t0, stage);
        }
    }
    TrackStageEnd({.tid = team}, {}, stage);
}

// Only the board of the cup knows against whom it was.
void ChampionsTournamentPart::SendAnalytics() const {
    const social::MyTeamItem* current = social::TeamsController::Instance().CurrentTeam();
    const std::int64_t team = current ? current->id : 0;
    const int stage = LoseRound > 0 ? LoseRound : WinRound;
    TournamentGameServer::Instance().GetChampionsLeaderBoardsByKey(
        [team, stage](const ChampionsTournamentLeaderBoardResponse& response) {
            const ChampionsTournamentLeaderboardData& cup = response.data;
            if (response.Status() == net::GameServerResponseStatus::Ok && !cup.teams.empty()) {
                TrackBattle(stage == 1 ? cup.r1 : stage == 2 ? cup.r2 : cup.r3, team, stage);
            }
        },
        Id);
}

}  // namespace events
