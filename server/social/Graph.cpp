#include "server/Command.h"
#include "server/social/People.h"

namespace server {

using engine::Json;

// What the service's own window does on a phone.
static const Command enterService("social/login", Who::Account, [](Call& call) -> Reply {
    const std::string name = call.data["name"].Text();
    if (name.empty()) {
        throw Refusal(1, "nobody has no name");
    }
    People people(*call.book);
    const std::string token = people.LogIn(call.data["service"].Text(), name);
    return Json::Object({{"id", people.WithToken(token)->id}, {"token", token}});
});

// The game's own page there. Who can read it is online.
static const Command showPage("social/page", Who::Anybody, [](Call&) {
    return Reply(200, "<h1>Velmora</h1><p>Nora is out feeding the ducks.</p>");
});

static Json DescribeFriends(const Json::Items& friends) {
    Json list = Json::List();
    for (const Json& one : friends) {
        list.Add(Json::Object({{"id", one["id"].Text()}, {"name", one["name"]}}));
    }
    return Json::Object(
        {{"data", list}, {"summary", Json::Object({{"total_count", friends.size()}})}});
}

static Json DescribePermissions() {
    Json list = Json::List();
    for (const char* permission : {"public_profile", "email", "user_friends"}) {
        list.Add(Json::Object({{"permission", permission}, {"status", "granted"}}));
    }
    return Json::Object({{"data", list}});
}

// "social/graph/me/friends?fields=id,name"; the token stands in the header.
static const Command askGraph("social/graph", Who::Account, [](Call& call) -> Reply {
    People people(*call.book);
    const std::string authorization = call.request.Header("authorization");
    const auto person = people.WithToken(authorization.substr(authorization.find(' ') + 1));
    if (!person) {
        throw Refusal(190, "the token is worth nothing");
    }
    const std::string path = call.rest.substr(0, call.rest.find('?'));
    if (path == "me/friends") {
        return DescribeFriends(people.FriendsOf(*person));
    }
    if (path == "me/permissions") {
        return DescribePermissions();
    }
    return Json::Object({{"id", person->id}, {"first_name", person->name}});
});

}  // namespace server
