#pragma once

#include "match3/board/Immovable.h"

namespace match3 {

// Pieces go around it, or pass through its cell without a stop.
class Obstacle : public Immovable {
    REFLECTED(Immovable)
    static constexpr Layer Place = Layer::Obstacle;
};

}  // namespace match3
