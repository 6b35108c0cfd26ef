#include "engine/base/Files.h"
#include "engine/base/Regex.h"
#include "server/Command.h"
#include "server/Settings.h"

namespace server {

// "log/42_log1.txt": what player 42 sends when he reports a problem. It lies beside the accounts,
// in logs/, until he reports the next one.
static const Command sendLog("send", Who::Anybody, [](Call& call) -> Reply {
    static const engine::Regex pattern("^log/([A-Za-z0-9-]*_log[0-9]+\\.txt)$");
    auto match = pattern.Search(call.rest);
    if (!match || call.request.method != "PUT") {
        return {404, "only logs can be sent"};
    }
    auto file = Settings::Get().accounts.parent_path() / "logs" / match->groups[1];
    if (!engine::Files::Write(file, call.request.body, engine::FileAccess::OwnerOnly)) {
        throw std::runtime_error(file.native() + " can't be written");
    }
    return engine::Json();
});

}  // namespace server
