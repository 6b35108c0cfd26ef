#include "server/tournaments/TownAtTable.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "server/town/Fate.h"

namespace server {

static std::uint64_t SeedOf(const TablePlan::Sitting& sitting, std::int64_t table) {
    std::uint64_t seed =
        static_cast<std::uint64_t>(sitting.start) * 1'000'003 + static_cast<std::uint64_t>(table);
    for (const char letter : sitting.kind.type) {
        seed = seed * 31 + static_cast<unsigned char>(letter);
    }
    return seed;
}

TownAtTable::TownAtTable(const TablePlan::Sitting& sitting, std::int64_t table)
    : sitting(sitting), seed(SeedOf(sitting, table)) {}

std::vector<TownAtTable::Guest> TownAtTable::Guests(std::size_t seats, std::int64_t now) const {
    std::vector<Guest> guests;
    for (const Town::Neighbour& one : Town::Get().people) {
        guests.push_back({&one});
    }
    FateOf(seed).Shuffle(guests);
    guests.resize(std::min(guests.size(), seats));
    for (Guest& guest : guests) {
        guest.points = PointsOf(*guest.who, now);
    }
    return guests;
}

std::int64_t TownAtTable::BestRun(const TablePlan::Kind& kind, int runs, engine::Random& chance) {
    int best = 0;
    for (int run = 0; run < runs; ++run) {
        const float luck = chance.Range(0.f, 1.f);
        const float more = static_cast<float>(kind.most - kind.least) * luck * luck * luck;
        best = std::max(best, kind.least + static_cast<int>(more));
    }
    return best;
}

// Their hours are on the player's clock.
std::int64_t TownAtTable::PointsOf(const Town::Neighbour& one, std::int64_t now) const {
    const std::int64_t zone = engine::Clock::ZoneOffset(sitting.start);
    const std::int64_t until = std::min(now, sitting.end);
    engine::Random chance = FateOf(seed + static_cast<std::uint64_t>(one.id) * 7919);
    const auto won =
        static_cast<int>(Town::Get().Wins(one, sitting.start + zone, until + zone).size());
    if (sitting.kind.onlyBestRun) {
        constexpr int LevelsForARun = 6;  // they have other things to do
        return BestRun(sitting.kind, (won + LevelsForARun - 1) / LevelsForARun, chance);
    }
    std::int64_t points = 0;
    for (int level = 0; level < won; ++level) {
        points += chance.Range(sitting.kind.least, sitting.kind.most + 1);
    }
    return points;
}

}  // namespace server
