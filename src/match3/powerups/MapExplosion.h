#pragma once

#include "match3/powerups/IExplosion.h"

namespace match3 {

// A single bomb: everything around it, as far as its radius reaches.
class MapExplosion : public IExplosion {
public:
    float Do(Bomb& bomb) const override;
};

}  // namespace match3
