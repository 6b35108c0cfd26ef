#include "server/teams/TeamView.h"

#include "engine/base/Clock.h"
#include "server/social/Face.h"
#include "server/teams/TeamChat.h"

namespace server {

using engine::Json;

Json TeamView::Of(Call& call, const Team& team) {
    const std::string language = Players(*call.book).LanguageOf(*call.player);
    const auto say = [&](const std::string& text) {
        return team.IsTowns() ? Town::Get().Say(text, language) : text;
    };
    const std::vector<Teams::Member> members = Teams(*call.book).MembersOf(team);
    std::int64_t rating = 0;
    for (const Teams::Member& member : members) {
        rating += member.level;
    }
    return Json::Object({{"tid", team.id},
                         {"name", say(team.name)},
                         {"ce", team.founder},
                         {"aid", team.badge},
                         {"d", say(team.description)},
                         {"lg", team.IsTowns() ? language : team.language},
                         {"tt", std::int64_t{team.isClosed}},
                         {"ml", team.level},
                         {"mc", static_cast<std::int64_t>(members.size())},
                         {"pw", rating}});
}

Json TeamView::Members(Call& call, const Team& team) {
    constexpr std::int64_t OnlineFor = 60;
    TeamChat chat(*call.book);
    Json rows = Json::List();
    for (const Teams::Member& member : Teams(*call.book).MembersOf(team)) {
        const Face face = Face::Of(call, member.who);
        const Town::Neighbour* neighbour = Town::Get().WithId(member.who);
        rows.Add(Json::Object({{"id", member.who},
                               {"name", face.name},
                               {"aid", face.avatar},
                               {"fb", face.person},
                               {"level", member.level},
                               {"teamHelps", neighbour ? chat.HelpsOf(*neighbour) : member.helps},
                               {"teamStatus", member.who == team.founder ? "1" : "0"},
                               {"on", engine::Clock::Now() - member.seen < OnlineFor},
                               {"online", member.seen * 1000}}));
    }
    return rows;
}

}  // namespace server
