#include "server/tournaments/TablePlan.h"

#include "engine/base/Clock.h"
#include "server/ReadFile.h"
#include "server/Settings.h"
#include "server/game/EventWeeks.h"

namespace server {

FIELDS(TablePlan::Kind, type, from, days, every, least, most, onlyBestRun, player, ofTeams, target,
       round)
FIELDS(TablePlan, kinds)

std::string TablePlan::Kind::Fault() const {
    return days >= 1 && every >= days && most >= least ? ""
                                                       : "a table stands for a day at least, the "
                                                         "next one comes later, and most >= least";
}

TablePlan TablePlan::Read(engine::Database& book) {
    auto plan = ReadFile<TablePlan>(Settings::Get().content / "tools/TournamentTables.txt");
    std::erase_if(plan.kinds, [](const Kind& kind) { return !kind.Fault().empty(); });
    plan.monday = EventWeeks::MondayBefore(EventWeeks::Founded(book, engine::Clock::Now()));
    return plan;
}

std::vector<TablePlan::Sitting> TablePlan::AllAt(std::int64_t time) const {
    std::vector<Sitting> all;
    for (const Kind& kind : kinds) {
        if (const std::optional<Sitting> sitting = At(kind, time)) {
            all.push_back(*sitting);
        }
    }
    return all;
}

std::optional<TablePlan::Sitting> TablePlan::At(const std::string& type, std::int64_t time) const {
    for (const Sitting& sitting : AllAt(time)) {
        if (sitting.kind.type == type) {
            return sitting;
        }
    }
    return std::nullopt;
}

TablePlan::Sitting TablePlan::Number(int count, const Kind& kind) const {
    const std::int64_t start = monday + (kind.from + count * kind.every) * engine::Clock::Day;
    return {kind, start, start + kind.days * engine::Clock::Day};
}

std::optional<TablePlan::Sitting> TablePlan::At(const Kind& kind, std::int64_t time) const {
    const std::int64_t every = kind.every * engine::Clock::Day;
    const std::int64_t first = monday + kind.from * engine::Clock::Day;
    const std::int64_t since = ((time - first) % every + every) % every;
    const std::int64_t start = time - since;
    const std::int64_t end = start + kind.days * engine::Clock::Day;
    return time < end ? std::optional(Sitting{kind, start, end}) : std::nullopt;
}

}  // namespace server
