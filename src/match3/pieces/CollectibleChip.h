#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// A piece that is collected when it comes to rest in a cell with a basket. Explosions never remove
// it.
class CollectibleChip : public Chip {
    REFLECTED(Chip)

    CollectibleChip() { looksAround = true; }

    bool DoExplode(Interact::ExplosionInfo) override { return true; }
    bool EachBoardStep() override;

protected:
    // Once.
    virtual void DoCollect() = 0;

private:
    bool IsInBasket() const;

    bool _collecting = false;
};

}  // namespace match3
