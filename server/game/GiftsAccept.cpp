#include "server/Command.h"
#include "server/Few.h"
#include "server/game/Gifts.h"

namespace server {

using engine::Json;

static const Command giftsAccept("gifts_v2.accept", Who::Player, [](Call& call) -> Reply {
    const Gifts::Kind kind{call.data["typeId"].Whole(), call.data["requests"].Bool(),
                           call.data["message"].Text()};
    for (const Json& sender : Few(call.data["from"])) {
        const bool isThere = Gifts(*call.book).Take(*call.player, sender.Whole(), kind);
        if (!isThere && !kind.isRequest) {  // the life for who asked has taken the plea along
            throw Refusal(1, "that was taken already");
        }
    }
    return Json();
});

}  // namespace server
