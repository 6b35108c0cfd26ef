#include "server/Command.h"
#include "server/game/Gifts.h"
#include "server/social/Face.h"

namespace server {

using engine::Json;

static Json Tell(Call& call, const Json& gift) {
    const Face sender = Face::Of(call, gift["sender"].Whole());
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
