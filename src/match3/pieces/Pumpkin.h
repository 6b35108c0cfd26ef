#pragma once

#include "match3/covers/Cover.h"

namespace match3 {

class LiquidBottle;
struct CellData;

// A large pumpkin over several cells. Each match beside it and each explosion pours a little juice
// into it; when it is full it bursts, and everything on the board is hit.
class Pumpkin : public Cover {
    REFLECTED(Cover)

    Pumpkin() { SetLocks(LockSwap | LockDestroy | LockGravity | LockMatch | LockReplace); }

    static void Place(Slot& corner, const CellData& cell);

    bool OnExplode(Interact::ExplosionInfo explosion) override;
    bool OnMatchNear(int) override;
    bool OnClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    void Initialize(int width, int height, int capacity);
    void OnFillTriggerReaction();
    void ShowJuice(LiquidBottle& juice);
    void OnFilled(LiquidBottle& juice);
    engine::Routine DestroyField();

    int _width = 1;
    int _height = 1;
};

}  // namespace match3
