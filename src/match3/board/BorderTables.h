#pragma once

#include <array>
#include <map>
#include <vector>

#include "match3/board/Side.h"

namespace match3 {

// From which neighbours of a cell the border of an area is made up: each is a bit, and a border's
// picture is the one at the place of their sum in its list. A sum that isn't there has none.
struct BorderTables {
    static constexpr int LEFT_TILE = 1;
    static constexpr int TOP_TILE = 2;
    static constexpr int RIGHT_TILE = 4;
    static constexpr int BOTTOM_TILE = 8;
    static constexpr int TOP_LEFT_TILE = 16;
    static constexpr int TOP_RIGHT_TILE = 32;
    static constexpr int BOTTOM_LEFT_TILE = 64;
    static constexpr int BOTTOM_RIGHT_TILE = 128;
    static constexpr int CENTER_TILE = 256;

    struct Neighbour {
        int tile;
        Cell way;
    };
    static constexpr std::array<Neighbour, 8> DirMap{{{LEFT_TILE, {-1, 0}},
                                                      {RIGHT_TILE, {1, 0}},
                                                      {TOP_TILE, {0, 1}},
                                                      {BOTTOM_TILE, {0, -1}},
                                                      {TOP_LEFT_TILE, {-1, 1}},
                                                      {TOP_RIGHT_TILE, {1, 1}},
                                                      {BOTTOM_LEFT_TILE, {-1, -1}},
                                                      {BOTTOM_RIGHT_TILE, {1, -1}}}};

    enum class TileBorder { LeftTop, LeftBottom, RightTop, RightBottom, Top, Bottom };
    using Table = std::map<TileBorder, std::vector<int>>;

    // The neighbours that count for a border.
    static const Table GroundBorderNears;
    static const Table PlaidBorderNears;
    // The sums, in the order of the pictures.
    static const Table PathBorderMasks;
    static const Table GroundBorderMasks;
    static const Table PlaidBorderMasks;
};

}  // namespace match3
