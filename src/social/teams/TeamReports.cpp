#include "social/teams/TeamReports.h"

#include "account/FacebookActions.h"
#include "analytics/AnalyticsController.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/purchases/IAPHistory.h"
#include "social/profile/PlayerAvatar.h"
#include "social/teams/ChatMessageItem.h"

namespace social {

using analytics::DTOJoinTeam;

analytics::DTOCreateTeam TeamReports::Founded(const TeamItem& team) {
    analytics::DTOCreateTeam report;
    report.typeTeam = static_cast<int>(team.Type());
    report.teamId = team.id;
    report.neededLevel = team.minLevel;
    return report;
}

void TeamReports::Joined(const TeamItem& team, const std::string& action) {
    auto report = About<DTOJoinTeam>(team);
    report.joinAction = action;
    report.triggeredBy = DTOJoinTeam::triggeredByAction;
    report.leaderUserId = team.createrId;
    analytics::AnalyticsController::Call(&analytics::ITeamHandler::JoinTeam, report);
}

void TeamReports::Answered(const TeamItem& team, const JoinedWantsChatUserData& asks,
                           bool isLetIn) {
    auto report = About<DTOJoinTeam>(team);
    report.levelId = asks.lvl;
    report.isClientDepositor = asks.d;
    report.joinAction = isLetIn ? DTOJoinTeam::JOINED_TO_CLOSED : DTOJoinTeam::REJECTED_TO_CLOSED;
    report.triggeredBy = asks.t;
    report.leaderUserId = team.createrId;
    analytics::AnalyticsController::Call(&analytics::ITeamHandler::JoinTeam, report);
}

std::string TeamReports::PlayersCard() {
    JoinedWantsChatUserData card;
    card.n = game::GameController::GetUserInput("name");
    card.fb = account::FacebookActions::GetUserId();
    card.lvl = game::LevelLines::Instance()->GetMatch3Level();
    card.aid = PlayerAvatar::ChosenId();
    card.d = game::IAPHistory::Saved().IsDepositor() ? 1 : 0;
    card.t = DTOJoinTeam::triggeredByAction;
    return engine::WriteRecord(card);
}

}  // namespace social
