#pragma once

#include "match3/board/Constants.h"
#include "match3/covers/LockAbility.h"

namespace match3 {

// Rocks that hold the piece of a cell as ropes do, but every single hit breaks one.
class RockLock : public LockAbility {
    REFLECTED(LockAbility)

    bool OnExplode(Interact::ExplosionInfo) override { return AttackLock(); }

protected:
    std::string_view CrushEffect() const override { return Constants::STONE_CRUSH_EFFECT; }
};

}  // namespace match3
