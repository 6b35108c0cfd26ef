#pragma once

#include "match3/board/Immovable.h"

namespace match3 {

// Lizards come out of it, in place of the piece that lies there.
class LizardHole : public Immovable {
    REFLECTED(Immovable)
    static constexpr Layer Place = Layer::LizardHole;

    static constexpr int AnyColour = -1;
    int color = AnyColour;  // of its lizards
};

// One that is only used when all others are blocked.
class ExtraLizardHole : public LizardHole {
    REFLECTED(LizardHole)
};

}  // namespace match3
