#pragma once

#include <map>
#include <utility>

namespace analytics {

// What was collected in a level.
struct DTOCollect {
    using MixPair = std::pair<int, int>;  // two kinds of power-ups, the smaller first

    int levelTypeId = 0;
    int levelId = 0;
    std::map<MixPair, int> mixBomb{{{0, 0}, 0}, {{0, 1}, 0}, {{0, 2}, 0}, {{0, 3}, 0}, {{1, 1}, 0},
                                   {{1, 2}, 0}, {{1, 3}, 0}, {{2, 2}, 0}, {{2, 3}, 0}, {{3, 3}, 0}};
    std::map<int, int> tilesCollected{{0, 0}, {1, 0}, {2, 0}, {3, 0}, {4, 0}, {5, 0}};
    std::map<int, int> bombsCollected{{21, 0}, {22, 0}, {23, 0}, {24, 0}, {25, 0}};
    int rainbowsMixed = 0;
};

}  // namespace analytics
