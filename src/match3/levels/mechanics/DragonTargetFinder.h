#pragma once

#include <vector>

#include "match3/board/ChipType.h"

namespace match3 {

class Slot;

// Which cells to hit for a goal of each kind.
struct DragonTargetFinder {
    using Slots = std::vector<Slot*>;

    // By chance one of those that help; for ChipType::Null any with a fruit. A draw that comes to a
    // cell of the blacklist is spent: then there may be none this time.
    static Slot* Get(ChipType goal, const Slots& blacklist);

private:
    static Slot* Draw(Slots& from, const Slots& blacklist);
    static Slot* GetFruit(ChipType colour, const Slots& blacklist);

    // What is collected at the bottom of the board: see FallingTargets.cpp.
    static Slot* GetBelow(ChipType falling, const Slots& blacklist);
    static Slot* GetForMushroom(ChipType goal, const Slots& blacklist);
    static Slot* GetBeside(const Slots& slots, const Slots& blacklist);
};

}  // namespace match3
