#pragma once

#include "match3/pieces/CollectibleChip.h"

namespace match3 {

// A shy mushroom that wants to go down into a basket. Whatever happens beside it has it hide in a
// shell of ice.
class IceMushroom : public CollectibleChip {
    REFLECTED(CollectibleChip)

    bool DoMatchNear(int) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    void DoFocused() override;
    bool EachBoardStep() override;

protected:
    void DoCollect() override;

private:
    void Freeze();
    engine::Routine FreezeSelf();
    engine::Routine Leave();

    bool _selfFreeze = false;  // it is in its shell, or on the way into it
};

}  // namespace match3
