#include "events/tournaments/teams/TeamTournamentPart.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOTeamTournament.h"
#include "events/tournaments/TournamentEventItem.h"
#include "events/tournaments/TournamentGameServer.h"
#include "social/teams/TeamsController.h"

namespace events {

FIELDS(TeamTournamentPart)
FIELDS(TeamsTournamentRewardPart)
FIELDS(TeamsChestPart)

void TeamTournamentPart::Add(int scores) {
    TournamentPart::Add(scores);
    IndividualScore += scores;
}

// Only what the player has won flies to the icon.
void TeamTournamentPart::InitializeByData(const UserTournamentData& data, TournamentStatus status) {
    const int others = data.score - Scores - (data.individual - IndividualScore);
    const bool isKnown = Id == data.id;
    TournamentPart::InitializeByData(data, status);
    LastScores = isKnown ? LastScores + others : data.score;
    IndividualScore = data.individual;
}

void TeamTournamentPart::Leave() {
    TournamentPart::Leave();
    IndividualScore = 0;
}

void TeamTournamentPart::Read(const STournamentEvent::STournamentPart& saved) {
    TournamentPart::Read(saved);
    IndividualScore = saved.individual;
}

STournamentEvent::STournamentPart TeamTournamentPart::Write() const {
    STournamentEvent::STournamentPart saved = TournamentPart::Write();
    saved.individual = IndividualScore;
    return saved;
}

void TeamTournamentPart::SendAnalytics() const {
    const social::MyTeamItem* team = social::TeamsController::Instance().CurrentTeam();
    analytics::DTOTeamTournamentEnd end;
    end.teamId = team ? team->id : 0;
    end.rank = Position;
    end.tournamentType = static_cast<int>(type);
    end.groupId = Id;
    end.pointsEarnedTeam = Scores;
    end.pointsEarnedUser = IndividualScore;
    analytics::AnalyticsController::Call(&analytics::ITeamTournamentHandler::TeamTournamentEnd,
                                         end);
}

void TeamsChestPart::GetLeaderBoard(BoardCallback callback) {
    AskForBoard(
        [self = engine::Ref(this), callback](const TournamentLeaderBoardData* board) {
            if (self && board) {
                self->target = board->pointTarget;
                self->AskForGift();
            }
            callback(board);
        },
        TeamLeaderboardTypes::players);
}

void TeamsChestPart::AskForGift() {
    auto* event = dynamic_cast<TournamentEventItem*>(EventItem.Get());
    const bool isFull = target > 0 && CommunalScore >= target;
    if (event && isFull && Status == TournamentStatus::active) {
        TournamentGameServer::Instance().SetDirtyTournaments();
        event->UpdateTournaments();
    }
}

}  // namespace events
