#pragma once

#include "match3/board/Immovable.h"

namespace match3 {

struct CellData;

// Pieces go around it, or pass through its cell without a stop.
class Obstacle : public Immovable {
    REFLECTED(Immovable)
    static constexpr Layer Place = Layer::Obstacle;

    // Water has one, unless something swims or floats there.
    static bool IsWantedIn(const CellData& cell);
};

}  // namespace match3
