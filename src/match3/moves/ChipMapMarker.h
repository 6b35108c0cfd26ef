#pragma once

#include <vector>

#include "match3/board/Side.h"

namespace match3 {

class Chip;
class Board;
class Slot;

// A shape that one swap would complete: a piece comes from a side into the centre, and together
// with the others around it makes a match. The cell that it comes from is in the map, the centre
// isn't.
class ChipMapMarker {
public:
    ChipMapMarker(std::vector<Cell> map, Side swapSide) : map(std::move(map)), swapSide(swapSide) {}

    const std::vector<Cell>& Map() const { return map; }
    Side SwapSide() const { return swapSide; }

    bool Match(int x, int y, const Board& field) const;
    std::vector<Chip*> GetChips(int x, int y, const Board& field) const;

private:
    // All are of one colour, but not of that one.
    bool CheckMap(int x, int y, const Board& field, int ignoreColor) const;

    std::vector<Cell> map;
    Side swapSide;
};

// Whether a neighbour on that side could come into the cell, or the cell's piece go there.
bool SideSwapUnlocked(Side side, const Slot& centre);

}  // namespace match3
