#include "server/Command.h"
#include "server/social/People.h"

namespace server {

using engine::Json;

// The service says whose token it is, so that nobody gets what is sent to somebody else's name.
static const Command linkService("link.service", Who::Player, [](Call& call) -> Reply {
    People people(*call.book);
    const auto person = people.WithToken(call.data["token"].Text());
    if (!person || person->type != call.data["service"].Text()) {
        throw Refusal(1, "the service doesn't know this token");
    }
    people.SetPlayer(person->id, call.player->id);
    return Json::Object();
});

}  // namespace server
