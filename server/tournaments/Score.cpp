#include "server/Command.h"
#include "server/tournaments/Tables.h"

namespace server {

using engine::Json;

// `value` is what was won after the points of which the device knows already that they count.
static const Command tournamentScore("tournament.score_v2", Who::Player, [](Call& call) -> Reply {
    Tables tables(*call.book);
    const std::string device = call.data["device"].Text();
    for (const Json& score : call.data["scores"].GetItems()) {
        const std::int64_t points = score["after"].Whole() + score["value"].Whole();
        const std::string id = score["id"].Text();
        if (id.empty()) {
            tables.CountWhatWasWonAt(score["won"].Whole(), *call.player, score["type"].Text(),
                                     device, points);
        } else {
            tables.Count(*call.player, id, device, points);
        }
    }
    return tables.List(*call.player, device);
});

}  // namespace server
