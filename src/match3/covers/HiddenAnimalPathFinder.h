#pragma once

#include <vector>

#include "engine/base/Ref.h"

namespace match3 {

class Slot;

// Where a hidden animal runs to: only through stumps, and each cell brings it nearer.
struct HiddenAnimalPathFinder {
    // To the nearest closed stump with nobody in it; without one, to any free one that isn't
    // further than `step`. So many cells of the way, the first of them its own, but none from the
    // next animal on. Empty when there is no way.
    static std::vector<engine::Ref<Slot>> FindPath(Slot& start, int step);
};

}  // namespace match3
