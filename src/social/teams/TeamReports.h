#pragma once

#include <string>

#include "analytics/DTOTeam.h"
#include "social/teams/TeamItem.h"

namespace social {

struct JoinedWantsChatUserData;

// What is told of a team, and of the player to a team.
struct TeamReports {
    template <class Report>
    static Report About(const TeamItem& team) {
        Report report;
        report.typeTeam = static_cast<int>(team.Type());
        report.teamId = team.id;
        report.raitingTeam = team.rating;
        report.members = team.membersCount;
        return report;
    }
    static analytics::DTOCreateTeam Founded(const TeamItem& team);
    static void Joined(const TeamItem& team, const std::string& action);
    // The founder has answered somebody who asks for a seat.
    static void Answered(const TeamItem& team, const JoinedWantsChatUserData& asks, bool isLetIn);

    static std::string PlayersCard();  // a JoinedWantsChatUserData
    static std::string QueryFor(int teamId) { return "id:" + std::to_string(teamId); }
};

}  // namespace social
