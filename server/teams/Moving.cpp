#include "server/teams/Moving.h"

#include "engine/base/Clock.h"
#include "server/social/Face.h"
#include "server/town/TownBlankets.h"
#include "social/teams/ChatMessageTypes.h"

namespace server {

using engine::Json;
using Types = social::ChatMessageTypes;

static void TellTeam(Call& call, const Team& team, const Player& who, const char* subject) {
    const Face face = Face::Of(call, who.id);
    const Json card = Json::Object({{"n", face.name},
                                    {"fb", face.person},
                                    {"lvl", Teams::LevelOf(who)},
                                    {"aid", face.avatar}});
    TeamChat(*call.book)
        .Write({.team = team.id,
                .sender = who.id,
                .subject = subject,
                .text = card.Write(),
                .time = engine::Clock::Now()});
}

bool Moving::SitDown(Call& call, const Player& who, const Team& team) {
    Teams teams(*call.book);
    const std::optional<Team> before = teams.Of(who);
    if (!teams.SitDown(who, team)) {
        return false;
    }
    TeamChat(*call.book).ForgetKnocks(who);
    const bool isSomebodyLeft = before && before->id != team.id && teams.WithId(before->id);
    if (isSomebodyLeft) {
        TellTeam(call, *before, who, Types::LEFT_GROUP_TYPE);
    }
    return true;
}

bool Moving::LetIn(Call& call, const Player& who, const Team& team) {
    if (!SitDown(call, who, team)) {
        return false;
    }
    TellTeam(call, team, who, Types::JOINED_GROUP_TYPE);
    return true;
}

void Moving::HearTown(Call& call) {
    const std::optional<Team> team = Teams(*call.book).WhereTownSaysYes(*call.player);
    if (team && LetIn(call, *call.player, *team)) {
        TownBlankets(*call.book).Welcome(*team);
    }
}

}  // namespace server
