#include "server/teams/Moving.h"

#include "engine/base/Clock.h"
#include "server/social/Face.h"
#include "server/town/TownBlankets.h"
#include "social/teams/ChatMessageTypes.h"

namespace server {

using engine::Json;
using Types = social::ChatMessageTypes;

// Nobody reads of the last one who goes: the team is gone with them.
static void TellTeam(Call& call, const Team& team, const Player& who, const char* subject) {
    if (!Teams(*call.book).WithId(team.id)) {
        return;
    }
    const Face face = Face::Of(call, who.id);
    const Json card = Json::Object({{"n", face.name},
                                    {"fb", face.person},
                                    {"lvl", Teams::LevelOf(who)},
                                    {"aid", face.avatar}});
    const bool isSentAway = subject == std::string(Types::KICKED_GROUP_TYPE);
    TeamChat(*call.book)
        .Write({.team = team.id,
                .sender = isSentAway ? team.founder : who.id,
                .subject = subject,
                .text = card.Write(),
                .time = engine::Clock::Now()});
}

bool Moving::SitDown(Call& call, const Player& who, const Team& team) {
    Teams teams(*call.book);
    const std::optional<Team> before = teams.Of(who);
    if (before && before->id == team.id) {
        return true;
    }
    if (!teams.SitDown(who, team)) {
        return false;
    }
    TeamChat(*call.book).ForgetKnocks(who);
    TellTeam(call, team, who, Types::JOINED_GROUP_TYPE);
    if (before) {
        TellTeam(call, *before, who, Types::LEFT_GROUP_TYPE);
    }
    return true;
}

void Moving::GetUp(Call& call) {
    Teams teams(*call.book);
    if (const std::optional<Team> team = teams.Of(*call.player)) {
        teams.GetUp(*call.player);
        TellTeam(call, *team, *call.player, Types::LEFT_GROUP_TYPE);
    }
}

void Moving::SendAway(Call& call, const Player& who, const Team& team) {
    Teams(*call.book).GetUp(who);
    TellTeam(call, team, who, Types::KICKED_GROUP_TYPE);
}

void Moving::HearTown(Call& call) {
    const std::optional<Team> team = Teams(*call.book).WhereTownSaysYes(*call.player);
    if (team && SitDown(call, *call.player, *team)) {
        TownBlankets(*call.book).Welcome(*team);
    }
}

}  // namespace server
