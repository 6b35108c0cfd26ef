#include <algorithm>

#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "server/social/Face.h"
#include "server/teams/Moving.h"
#include "server/teams/TeamView.h"

namespace server {

using engine::Json;

static Json AskersOf(Call& call, const Team& team) {
    Json rows = Json::List();
    for (const Json& row : Teams(*call.book).AskersOf(team)) {
        const std::int64_t id = row["player"].Whole();
        const std::optional<Player> player = Players(*call.book).WithId(id);
        const Face face = Face::Of(call, id);
        rows.Add(Json::Object({{"id", id},
                               {"name", face.name},
                               {"fb", face.person},
                               {"aid", face.avatar},
                               {"level", player ? Teams::LevelOf(*player) : 0}}));
    }
    return rows;
}

static const Command myTeam("team.my", Who::Player, [](Call& call) -> Reply {
    Teams teams(*call.book);
    Moving::HearTown(call);
    const std::optional<Team> team = teams.Of(*call.player);
    if (!team) {
        return Json::Object({{"tid", -1}});
    }
    teams.SeeThat(*call.player);
    Json mine = TeamView::Of(call, *team);
    mine.Set("jr", team->founder == call.player->id ? AskersOf(call, *team) : Json::List());
    mine.Set("members", TeamView::Members(call, *team));
    return mine;
});

static const Command teamMembers("team.members", Who::Player, [](Call& call) -> Reply {
    const std::optional<Team> team = Teams(*call.book).WithId(call.data["teamId"].Whole());
    return team ? TeamView::Members(call, *team) : Json::List();
});

// --- looking for one

static bool HasRoomFor(const Json& team, const Player& player) {
    return team["mc"].Whole() < Teams::Seats && team["ml"].Whole() <= Teams::LevelOf(player);
}

// Where the player can sit down at once comes first, and among those who speak their language.
static void Recommend(Json::Items& found, const Player& player, const std::string& language) {
    std::erase_if(found, [&](const Json& team) { return !HasRoomFor(team, player); });
    std::ranges::stable_sort(found, {}, [&](const Json& team) {
        return team["tt"].Whole() * 2 + (team["lg"].Text() == language ? 0 : 1);
    });
}

// Capitals don't matter, in any language.
static engine::Regex NameWith(std::string part) {
    std::erase(part, '\\');  // all other signs stand for themselves
    return engine::Regex("\\Q" + part + "\\E", engine::RegexCase::Ignored);
}

static const Command findTeam("team.find", Who::Player, [](Call& call) -> Reply {
    constexpr std::size_t Most = 50;
    Teams teams(*call.book);
    const std::string query = engine::Trim(call.data["teamName"].Text());
    if (query.starts_with("id:")) {
        const std::optional<Team> team = teams.WithId(Json(query.substr(3)).Whole());
        return team ? Json::List({TeamView::Of(call, *team)}) : Json::List();
    }
    Json::Items found;
    for (const Team& team : teams.All()) {
        found.push_back(TeamView::Of(call, team));
    }
    std::ranges::stable_sort(found, std::greater(),
                             [](const Json& team) { return team["pw"].Whole(); });
    if (query == "*recommend*") {
        Recommend(found, *call.player, Players(*call.book).LanguageOf(*call.player));
    } else if (query != "*globalRank*") {
        std::erase_if(found, [name = NameWith(query)](const Json& team) {
            return !name.IsIn(team["name"].Text());
        });
    }
    found.resize(std::min(found.size(), Most));
    return Json::List(found);
});

}  // namespace server
