#pragma once

#include <string_view>

#include "match3/board/Constants.h"
#include "match3/powerups/IExplosion.h"

namespace match3 {

// The larger first.
struct ExplosionRadius {
    int radiusA = 0;
    int radiusB = 0;

    friend bool operator==(ExplosionRadius, ExplosionRadius) = default;
};

// Two swapped bombs in one: the blast of the larger one, and lines across the whole board that
// depend on the smaller one. All of it is hit at once.
class MixExplosion : public IExplosion {
public:
    // Which way the bombs were swapped decides where single lines go.
    enum class Swapped { Across, Upright };
    MixExplosion(int radius, int otherRadius, Swapped swapped);

    float Do(Bomb& bomb) const override;

    ExplosionRadius GetExplosionRadius() const { return radius; }
    const Constants::Map& GetExplosionMap() const { return _explosionMap; }

private:
    void Strike(Bomb& bomb) const;

    ExplosionRadius radius;
    Constants::Map _explosionMap;  // with its middle
    std::string_view ray;
};

}  // namespace match3
