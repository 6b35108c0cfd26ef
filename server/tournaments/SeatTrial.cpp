#include "server/tournaments/SeatTrial.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "server/game/EventWeeks.h"
#include "server/tournaments/Tables.h"
#include "server/tournaments/TownAtTable.h"

namespace server {

static std::int64_t Win(const TablePlan::Sitting& sitting, int levelsADay, engine::Random& chance) {
    const int levels = levelsADay * sitting.kind.days;
    if (sitting.kind.onlyBestRun) {
        constexpr int RunsToBeginWith = 5;
        constexpr int LevelsForARun = 3;  // each brings a leaf
        return TownAtTable::BestRun(sitting.kind, RunsToBeginWith + levels / LevelsForARun, chance);
    }
    const int average = sitting.kind.player;
    std::int64_t points = 0;
    for (int level = 0; level < levels; ++level) {
        points += chance.Range(average / 2, average + (average + 1) / 2 + 1);
    }
    return points;
}

static std::int64_t PlaceOf(std::int64_t points, const TablePlan::Sitting& sitting) {
    const auto town = TownAtTable(sitting, 1).Guests(Tables::Seats - 1, sitting.end);
    return 1 + std::ranges::count_if(town, [points](const TownAtTable::Guest& guest) {
               return guest.points > points;
           });
}

std::string SeatTrial::Tell(engine::Database& book, int tables) {
    std::string told;
    const TablePlan plan = TablePlan::Read(book);
    for (const TablePlan::Kind& kind : plan.kinds) {
        if (kind.player == 0) {
            continue;
        }
        for (const int levels : {1, 5, 20}) {
            engine::Random chance(static_cast<std::uint64_t>(levels));
            told += engine::Format("{0} {1}", kind.type, levels);
            for (int i = 0; i < tables; ++i) {
                const TablePlan::Sitting sitting = plan.Number(i, kind);
                told += engine::Format(" {0}", PlaceOf(Win(sitting, levels, chance), sitting));
            }
            told += "\n";
        }
    }
    return told;
}

}  // namespace server
