#pragma once

#include <vector>

#include "match3/board/Side.h"

namespace match3 {

class Chip;
class Board;

// The shape of a square match, as cells around the one that is asked. The first is that one itself.
class MaskChipMarker {
public:
    explicit MaskChipMarker(std::vector<Cell> map) : map(std::move(map)) {}

    // The 36 shapes in the order in which they count: squares with a fifth piece at their side,
    // then bare ones.
    static const std::vector<MaskChipMarker>& All();

    const std::vector<Cell>& Map() const { return map; }
    int GetAllChipsCount() const { return static_cast<int>(map.size()); }

    // Whether all its cells hold pieces of one id that may match.
    bool Match(int x, int y, const Board& field) const;
    std::vector<Chip*> GetAllChips(int x, int y, const Board& field) const;

    // Who flies into the new bomb, and where it appears: at the one that moved last.
    struct Collapse {
        std::vector<Chip*> chips;
        Cell powerup{-1, -1};
    };
    static Collapse GetCollapseChips(const std::vector<Chip*>& all);

private:
    std::vector<Cell> map;
};

}  // namespace match3
