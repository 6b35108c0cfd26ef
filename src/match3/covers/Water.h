#pragma once

#include "match3/board/Immovable.h"

namespace match3 {

// Part of a pond. Pieces don't play there; whales swim in it.
class Water : public Immovable {
    REFLECTED(Immovable)
    static constexpr Layer Place = Layer::Water;

    // Draws its borders, anew whenever the board has moved on.
    void Initialize() override;
    void WhenStarted() override { Initialize(); }
};

}  // namespace match3
