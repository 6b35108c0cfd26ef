#pragma once

#include <cstdint>
#include <vector>

#include "engine/base/Random.h"
#include "server/tournaments/TablePlan.h"
#include "server/town/Town.h"

namespace server {

// The people of the town at one table. They win when they play, and what they win follows from the
// table and the clock alone: whoever asks again hears the same.
class TownAtTable {
public:
    struct Guest {
        const Town::Neighbour* who = nullptr;
        std::int64_t points = 0;
    };

    TownAtTable(const TablePlan::Sitting& sitting, std::int64_t table);

    // Where only the best run counts: few of so many go far.
    static std::int64_t BestRun(const TablePlan::Kind& kind, int runs, engine::Random& chance);

    // So many of them, with what they have at that time. When a player sits down, the last of them
    // gets up, and nobody else moves.
    std::vector<Guest> Guests(std::size_t seats, std::int64_t now) const;
    std::int64_t PointsOf(const Town::Neighbour& one, std::int64_t now) const;

private:
    TablePlan::Sitting sitting;
    std::uint64_t seed;
};

}  // namespace server
