#pragma once

#include "match3/board/Constants.h"
#include "match3/board/Interact.h"

namespace match3 {

class Slot;

// An explosion in a cell where nothing needs to lie: at the end of a rocket's way.
class MapExplosionInstruction {
public:
    // The force chooses how great it looks: 0 to 3.
    MapExplosionInstruction(Constants::Map map, Constants::Map ring, int force,
                            Interact::ExplosionInfo explosion)
        : _explosionMap(std::move(map)),
          _impulseMap(std::move(ring)),
          _force(force),
          _explosionInfo(explosion) {}

    // Hits the middle at once, the others later. Answers how many seconds it goes on.
    float Do(Slot& middle) const;

private:
    Constants::Map _explosionMap;
    Constants::Map _impulseMap;
    int _force;
    Interact::ExplosionInfo _explosionInfo;
};

}  // namespace match3
