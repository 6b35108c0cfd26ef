#pragma once

#include "match3/board/Constants.h"
#include "match3/board/Interact.h"

namespace match3 {

class Slot;

// An explosion whose force fades with the distance. Pieces slide away, and are hit when they have.
class CrossExplosion {
public:
    CrossExplosion(Constants::Map map, Constants::Map ring, float force, float seconds,
                   Interact::Explosion type)
        : _explosionMap(std::move(map)),
          _impulseMap(std::move(ring)),
          _force(force),
          _duration(seconds),
          _explosionType(type) {}

    // Answers how many seconds it goes on.
    float Do(const Slot& middle) const;

private:
    Constants::Map _explosionMap;
    Constants::Map _impulseMap;
    float _force;
    float _duration;
    Interact::Explosion _explosionType;
};

}  // namespace match3
