#include <algorithm>

#include "server/Command.h"
#include "server/Few.h"
#include "server/tournaments/Tables.h"

namespace server {

using engine::Json;

// Nobody wins as much. Larger numbers would break the sums of everybody at the table.
static std::int64_t Believable(const Json& points) {
    constexpr std::int64_t Most = 100'000'000;
    return std::clamp<std::int64_t>(points.Whole(), 0, Most);
}

// `value` is what was won after the points of which the device knows already that they count.
static const Command tournamentScore("tournament.score_v2", Who::Player, [](Call& call) -> Reply {
    Tables tables(*call.book);
    const std::string device = call.data["device"].Text();
    for (const Json& score : Few(call.data["scores"])) {
        const std::int64_t points = Believable(score["after"]) + Believable(score["value"]);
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
