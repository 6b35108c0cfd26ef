#include <algorithm>

#include "engine/base/Files.h"
#include "engine/base/Text.h"
#include "server/Command.h"
#include "server/Settings.h"
#include "server/social/People.h"
#include "server/social/Photos.h"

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

// --- friends

static Json DescribePerson(const Call& call, const std::string& id, const std::string& name,
                           const std::string& about) {
    const std::string address = "http://" + call.request.Header("host") + "/social/picture/" + id;
    const Json picture = Json::Object({{"url", address}, {"is_silhouette", false}});
    return Json::Object({{"id", id},
                         {"name", name},
                         {"about", about},
                         {"picture", Json::Object({{"data", picture}})}});
}

// In the reader's language. They say of themselves that they are no players.
static Json DescribeNeighbour(const Call& call, const Town::Neighbour& one) {
    const std::string language = engine::Upper(call.request.Header("accept-language"));
    const Town& town = Town::Get();
    return DescribePerson(call, std::to_string(one.id), town.Say(one.name, language),
                          town.Say("Lives in the town.", language));
}

static Json DescribeFriends(const Call& call, People& people, const ServiceIdentity& person) {
    Json list = Json::List();
    for (const Json& one : people.FriendsOf(person)) {
        list.Add(DescribePerson(call, one["id"].Text(), one["name"].Text(), ""));
    }
    for (const Town::Neighbour* one : people.NeighboursOf(person)) {
        list.Add(DescribeNeighbour(call, *one));
    }
    return Json::Object(
        {{"summary", Json::Object({{"total_count", list.GetItems().size()}})}, {"data", list}});
}

static Json DescribeInvitable(const Call& call, People& people, const ServiceIdentity& person) {
    const std::vector<const Town::Neighbour*> friends = people.NeighboursOf(person);
    Json list = Json::List();
    for (const Town::Neighbour& one : Town::Get().people) {
        if (std::ranges::count(friends, &one) == 0) {
            list.Add(DescribeNeighbour(call, one));
        }
    }
    return Json::Object({{"data", list}});
}

static Json Invite(const Call& call, People& people, const ServiceIdentity& person) {
    for (const Json& id : call.data["to"].GetItems()) {
        if (const Town::Neighbour* one = Town::Get().WithId(id.Whole())) {
            people.Invite(person, *one);
        }
    }
    return Json::Object({{"to", call.data["to"]}});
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
    const ServiceIdentity person = people.DemandSender(call.request);
    const std::string path = call.rest.substr(0, call.rest.find('?'));
    if (path == "me/friends") {
        return DescribeFriends(call, people, person);
    }
    if (path == "me/invitable_friends") {
        return DescribeInvitable(call, people, person);
    }
    if (path == "me/apprequests") {
        return Invite(call, people, person);
    }
    if (path == "me/photos") {
        return PostPhoto(call, person);
    }
    if (path == "me/permissions") {
        return DescribePermissions();
    }
    return Json::Object({{"id", person.id}, {"first_name", person.name}});
});

// Whoever isn't of the town has one of the faces that all players have: the others are won.
static std::string FaceOf(std::int64_t id) {
    static const std::vector<std::string> free{"sami",  "paula",   "imani",    "emil",
                                               "odile", "kasimir", "straw-hat"};
    const Town::Neighbour* neighbour = Town::Get().WithId(id);
    return neighbour ? neighbour->face : free[static_cast<std::size_t>(id) % free.size()];
}

static const Command showFace("social/picture", Who::Anybody, [](Call& call) -> Reply {
    const std::int64_t id = Json(call.rest.substr(0, call.rest.find('?'))).Whole();
    const auto picture =
        engine::Files::Read(Settings::Get().content / "shared/art/avatars" / (FaceOf(id) + ".svg"));
    return picture ? Reply(200, *picture) : Reply(404, "");
});

}  // namespace server
