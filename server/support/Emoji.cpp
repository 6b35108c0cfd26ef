#include "engine/base/Files.h"
#include "engine/base/Regex.h"
#include "server/Command.h"
#include "server/Settings.h"

namespace server {

// "apple/1f600.png" and "google/1f600.png". Both are the game's own drawing, an SVG: it is sharp at
// any size, and whoever shows it looks at what it is and not at its name.
static const Command giveEmoji("emoji", Who::Anybody, [](Call& call) -> Reply {
    static const engine::Regex pattern("^(apple|google)/([0-9a-f-]+)\\.png$");
    const auto match = pattern.Search(call.rest);
    if (!match) {
        return Reply(404, "that is no emoji");
    }
    const auto file = Settings::Get().content / "tools/support/emoji" / (match->groups[2] + ".svg");
    const auto picture = engine::Files::Read(file);
    return picture ? Reply(200, *picture) : Reply(404, "there is no such emoji");
});

}  // namespace server
