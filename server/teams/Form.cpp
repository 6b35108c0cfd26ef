#include "engine/base/Text.h"
#include "server/Command.h"
#include "server/teams/TeamChat.h"
#include "social/teams/TeamsGameServerConstants.h"

namespace server {

using Constants = social::TeamsGameServerConstants;

// What the game's form lets through. Signs of markup would turn into colours elsewhere.
static Team ReadForm(const Call& call, Team team) {
    constexpr std::size_t LongestName = 16;
    constexpr std::size_t LongestDescription = 100;
    const auto letters = [](const std::string& text) { return engine::ToUtf32(text).size(); };
    team.name = engine::Trim(call.data["name"].Text());
    team.description = engine::Trim(call.data["d"].Text());
    team.badge = call.data["aid"].Whole();
    team.isClosed = call.data["tt"].Whole() != 0;
    team.level = call.data["ml"].Whole();
    if (team.name.empty() || letters(team.name) > LongestName ||
        team.name.find_first_of("<>") != std::string::npos ||
        letters(team.description) > LongestDescription || team.badge < 0) {
        throw Refusal(1, "no team can be called so");
    }
    return team;
}

static const Command createTeam("team.create", Who::Player, [](Call& call) -> Reply {
    Teams teams(*call.book);
    if (teams.Of(*call.player)) {
        throw Refusal(2, "the player sits in a team");
    }
    teams.Found(*call.player, ReadForm(call, {}));
    TeamChat(*call.book).ForgetKnocks(*call.player);
    return engine::Json();
});

static const Command updateTeam("team.update", Who::Player, [](Call& call) -> Reply {
    Teams teams(*call.book);
    const Team team = teams.Demand(*call.player);
    if (team.founder != call.player->id) {
        throw Refusal(3, "only the founder may do that");
    }
    teams.Change(ReadForm(call, team));
    return engine::Json();
});

}  // namespace server
