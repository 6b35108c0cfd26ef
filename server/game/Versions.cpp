#include "server/Command.h"

namespace server {

using engine::Json;

// The newest build and the oldest that may still play; 0 is none.
static const Command versions("versions", Who::Anybody, [](Call&) -> Reply {
    return Json::Object({{"android", 0}, {"androidLeast", 0}});
});

}  // namespace server
