/*
 * Compares a cell with its neighbours by a test from the caller, to pick the borders of an area
 * and the way in which it grows. Both functions gather the neighbours as bits first and decide
 * from that number.
 */
#include "match3/covers/Area.h"

#include <array>
#include <bit>

#include "engine/base/Random.h"
#include "engine/scene/SceneObject.h"
#include "match3/board/Board.h"
#include "match3/board/BorderTables.h"
#include "match3/board/Slot.h"
#include "match3/covers/BorderedTile.h"

namespace match3 {

void Area::DrawBorders(const engine::Component& tile, const Slot& slot, Test isPart) {
    int outside = 0;
    for (const BorderTables::Neighbour& neighbour : BorderTables::DirMap) {
        const Slot* there = slot.GetBoard().Beside(slot, neighbour.way);
        // A neighbour beyond the board counts as outside too, so the area is closed off at the
        // edge.
        outside |= there && isPart(*there) ? 0 : neighbour.tile;
    }
    for (auto* drawn : tile.Object().FindAll<BorderedTile>()) {
        drawn->Env = outside;
    }
}

const char* Area::GetRandomSide(const Slot& slot, Test isPart) {
    constexpr std::array sides{Side::Top, Side::Bottom, Side::Right, Side::Left};
    constexpr std::array names{"Up", "Down", "Right", "Left"};
    // For each set of neighbours, as bits in the order of the sides: where it may run.
    constexpr std::array<unsigned, 16> ways{0, 2, 1, 3, 8, 10, 9, 8, 4, 6, 5, 4, 12, 2, 1, 15};
    unsigned neighbours = 0;
    for (int i = 0; i < 4; ++i) {
        const Slot* there = slot.GetNearSlot(sides[i]);
        // Top is 1, Bottom 2, Right 4 and Left 8. With neighbours at Top and Right the number is
        // 5, and ways[5] = 10 stands for Down and Left, away from both.
        neighbours |= there && isPart(*there) ? 1u << i : 0;
    }
    unsigned left = ways[neighbours];
    if (left == 0) {
        return "";
    }
    for (int skipped = engine::Random::Decoration().Range(0, std::popcount(left)); skipped > 0;
         --skipped) {
        // Each turn clears the lowest bit that is set: 10 with one skipped becomes 8, whose lowest
        // bit is number 3, "Left". The names must therefore keep the order of the sides.
        left &= left - 1;
    }
    return names[std::countr_zero(left)];
}

}  // namespace match3
