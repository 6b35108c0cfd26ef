#pragma once

#include "match3/covers/Cover.h"
#include "match3/events/Handlers.h"

namespace match3 {

// Honey over a cell: its piece can't be moved or matched. An explosion or a match beside it takes
// it away, and it counts for a goal.
class HoneyAbility : public Cover, public IDragonEventHandler {
    REFLECTED(Cover)

    HoneyAbility() { SetLocks(LockSwap | LockMatch | LockGravity | LockReplace); }

    bool init = false;  // it runs over its cell once, but not when the level begins with it

    void UpdateBorder();
    void Attack(Interact::Explosion explosion);
    // The honey on its eight neighbours draws its borders anew.
    static void UpdateNearHoney(const Slot& slot);

    bool HoldsPiece() const override { return true; }

    bool OnExplode(Interact::ExplosionInfo explosion) override;
    bool OnMatchNear(int nearId) override;
    bool OnClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }
    bool OnSwap(IHandlerVisitor& visitor, Side side) override { return TellSwap(visitor, side); }
    void OnFocused() override;
    void OnDragonTarget(Slot* slot) override;

    void WhenCreated() override;

private:
    void SetStartAnimaton();

    bool isAttacked = false;  // a rocket is on its way here
};

}  // namespace match3
