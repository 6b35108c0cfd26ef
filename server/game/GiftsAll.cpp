#include <algorithm>

#include "server/Command.h"
#include "server/game/Gifts.h"
#include "server/social/People.h"

namespace server {

using engine::Json;

// What the player has typed under that name: it is in the save.
static std::string TypedBy(const Json& save, const std::string& key) {
    const Json::Items& inputs = save["userData"]["userInputs"].GetItems();
    const auto input = std::ranges::find_if(
        inputs, [&key](const Json& each) { return each["key"].Text() == key; });
    return input == inputs.end() ? "" : (*input)["name"].Text();
}

namespace {

struct Sender {
    std::string name;
    std::string person;  // in the friends' network
    std::int64_t avatar = 0;
};

}  // namespace

static Sender WhoHasSent(Call& call, std::int64_t id) {
    constexpr int PictureOfFriendsNetwork = -1;
    Players players(*call.book);
    if (const Town::Neighbour* one = Town::Get().WithId(id)) {
        return {Town::Get().Say(one->name, players.LanguageOf(*call.player)), std::to_string(id),
                PictureOfFriendsNetwork};
    }
    const std::optional<Player> player = players.WithId(id);
    const Json save = Json::Parse(player ? player->state : "").value_or(Json());
    const std::optional<ServiceIdentity> person = People(*call.book).PlayedBy(id);
    const std::string name = TypedBy(save, "name");
    return {name.empty() && person ? person->name : name, person ? person->id : "",
            Json(TypedBy(save, "aid")).Whole()};
}

static Json Tell(Call& call, const Json& gift) {
    const Sender sender = WhoHasSent(call, gift["sender"].Whole());
    return Json::Object({{"user", gift["sender"]},
                         {"name", sender.name},
                         {"fbid", sender.person},
                         {"aid", sender.avatar},
                         {"message", gift["message"]},
                         {"typeId", gift["type"]},
                         {"amount", gift["amount"]},
                         {"isReq", gift["request"].Whole() != 0},
                         {"date", gift["date"]}});
}

static const Command giftsAll("gifts_v2.all", Who::Player, [](Call& call) -> Reply {
    Json all = Json::List();
    for (const Json& gift : Gifts(*call.book).WaitingFor(*call.player)) {
        all.Add(Tell(call, gift));
    }
    return all;
});

// Requests alone, or all but those.
static const Command giftsList("gifts_v2.list", Who::Player, [](Call& call) -> Reply {
    Json some = Json::List();
    for (const Json& gift : Gifts(*call.book).WaitingFor(*call.player)) {
        if ((gift["request"].Whole() != 0) == call.data["requests"].Bool()) {
            some.Add(Tell(call, gift));
        }
    }
    return some;
});

}  // namespace server
