#include "server/Command.h"

namespace server {

using engine::Json;

// Values that hold without a new build of the game. Nobody here foretells who will pay.
static const Command remoteConfig("backoffice/remote-config", Who::Anybody, [](Call&) -> Reply {
    return Json::Object({{"SpendPrediction", false}});
});

}  // namespace server
