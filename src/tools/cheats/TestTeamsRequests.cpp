/*
 * Sends team requests with fixed data straight to the game server, one for each method.
 * WhenCreated makes the server object, and the methods use it without a test, so none may be
 * called earlier. Joining and listing members share the team from FirstTeam, while creating and
 * finding share Name, so FindTeam looks for what CreateTeam has made.
 */
#include <optional>

#include "account/GameServer.h"
#include "engine/scene/Component.h"
#include "social/teams/TeamsGameServer.h"

namespace tools {

// Asks the game server for something to do with teams, past all that the game itself would ask
// first. The log has the answers.
class TestTeamsRequests : public engine::Component {
    REFLECTED(engine::Component)

    void WhenCreated() override { server.emplace(true, account::GameServer::Instance()); }

    void CreateTeam();
    void ExitFromTeam() { server->ExitFromTeam(nullptr); }
    void JoinTeam() { server->JoinTeam(FirstTeam(), nullptr); }
    void TeamMembers() { server->GetTeamMembers(FirstTeam(), nullptr); }
    void FindTeam();
    void KickMember();

private:
    static constexpr const char* Name = "Testers";
    static social::TeamRequestData FirstTeam();

    // Optional only because it is made in WhenCreated and not together with the component.
    std::optional<social::TeamsGameServer> server;
};

FIELDS(TestTeamsRequests)
METHODS(TestTeamsRequests, CreateTeam, ExitFromTeam, JoinTeam, TeamMembers, FindTeam, KickMember)

social::TeamRequestData TestTeamsRequests::FirstTeam() {
    // Only the id is filled in; the other fields keep their defaults.
    social::TeamRequestData team;
    team.teamId = 1;
    return team;
}

void TestTeamsRequests::CreateTeam() {
    social::CreateTeamData team;
    team.name = Name;
    team.aid = 1;
    team.d = "Test Teams for Development";
    team.ml = 25;
    server->CreateTeam(team, nullptr);
}

void TestTeamsRequests::FindTeam() {
    social::FindTeamData query;
    query.teamName = Name;
    // The answer is ignored on purpose: the callback does nothing.
    server->FindTeam(query, [](const social::TeamsResponse&) {});
}

void TestTeamsRequests::KickMember() {
    social::KickMemberData member;
    member.userId = "1";
    server->KickMember(member, nullptr);
}

}  // namespace tools
