#include <algorithm>

#include "server/Command.h"
#include "server/game/Gifts.h"

namespace server {

using engine::Json;

// What the player has typed under that name: it is in the save.
static std::string TypedBy(const Json& save, const std::string& key) {
    const Json::Items& inputs = save["userData"]["userInputs"].GetItems();
    const auto input = std::ranges::find_if(
        inputs, [&key](const Json& each) { return each["key"].Text() == key; });
    return input == inputs.end() ? "" : (*input)["name"].Text();
}

static Json Tell(Players& players, const Json& gift) {
    const std::optional<Player> sender = players.WithId(gift["sender"].Whole());
    const Json save = Json::Parse(sender ? sender->state : "").value_or(Json());
    return Json::Object({{"user", gift["sender"]},
                         {"name", TypedBy(save, "name")},
                         {"fbid", ""},
                         {"aid", Json(TypedBy(save, "aid")).Whole()},
                         {"message", gift["message"]},
                         {"typeId", gift["type"]},
                         {"amount", gift["amount"]},
                         {"isReq", gift["request"].Whole() != 0},
                         {"date", gift["date"]}});
}

static const Command giftsAll("gifts_v2.all", Who::Player, [](Call& call) -> Reply {
    Players players(*call.book);
    Json all = Json::List();
    for (const Json& gift : Gifts(*call.book).WaitingFor(*call.player)) {
        all.Add(Tell(players, gift));
    }
    return all;
});

// Requests alone, or all but those.
static const Command giftsList("gifts_v2.list", Who::Player, [](Call& call) -> Reply {
    Players players(*call.book);
    Json some = Json::List();
    for (const Json& gift : Gifts(*call.book).WaitingFor(*call.player)) {
        if ((gift["request"].Whole() != 0) == call.data["requests"].Bool()) {
            some.Add(Tell(players, gift));
        }
    }
    return some;
});

}  // namespace server
