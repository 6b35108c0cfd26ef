#include "server/Command.h"
#include "server/game/Gifts.h"
#include "server/game/JustSent.h"

namespace server {

using engine::Json;

static const Command giftsAccept("gifts_v2.accept", Who::Player, [](Call& call) -> Reply {
    const Gifts::Kind kind{call.data["typeId"].Whole(), call.data["requests"].Bool(),
                           call.data["message"].Text()};
    for (const Json& sender : call.data["from"].GetItems()) {
        if (!Gifts(*call.book).Take(*call.player, sender.Whole(), kind)) {
            throw Refusal(1, "that was taken already");
        }
        if (kind.isRequest) {
            JustSent(*call.book, call.request.Header("authorization")).Forget(sender.Text());
        }
    }
    return Json();
});

}  // namespace server
