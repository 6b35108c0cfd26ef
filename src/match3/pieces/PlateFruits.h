#pragma once

#include "match3/board/Ability.h"

namespace match3 {

struct CellData;

// A plate over four cells with eight pieces of fruit. Each hit takes one, on any of its cells; the
// empty plate goes.
class PlateFruits : public Ability {
    REFLECTED(Ability)

    PlateFruits() { SetLocks(LockSwap | LockDestroy | LockGravity | LockMatch | LockReplace); }

    static void Place(Slot& corner, const CellData& cell);

    int Fruits() const { return fruits; }

    bool OnExplode(Interact::ExplosionInfo explosion) override;
    bool OnMatchNear(int) override;
    bool OnClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    void Attack();
    void RemovePlate();

    int fruits = 8;
    std::vector<engine::Ref<Slot>> cells;
};

}  // namespace match3
