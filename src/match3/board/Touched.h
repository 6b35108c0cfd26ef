#pragma once

#include "engine/scene/Component.h"
#include "match3/board/Side.h"

namespace match3 {

class Slot;

// What visitors ask of the thing that was touched: a layer, a cover, a piece or an empty cell.
struct Touched {
    // Null for a piece that lies in no cell.
    static Slot* CellOf(const engine::Component& item);

    // Whether it is of one of these classes, or of one that derives from them.
    template <class... Kinds>
    static bool IsOneOf(const engine::Component& item) {
        return (item.GetType().Is(Kinds::StaticType()) || ...);
    }

    // Whether it is of that very class.
    template <class Kind>
    static bool IsExactly(const engine::Component& item) {
        return &item.GetType() == &Kind::StaticType();
    }

    // Whether the cell and its piece can be part of a swap now.
    static bool IsFree(const Slot& slot);

    // Which way the cell's piece goes to come to its neighbour; Null for any other cell.
    static Side SideTowards(const Slot& target, const Slot& from);

    // A cell in which a booster may begin.
    static bool TakesBooster(const Slot& slot);
};

}  // namespace match3
