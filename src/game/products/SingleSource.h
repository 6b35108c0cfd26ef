#pragma once

#include "game/products/ReplaceableSource.h"

namespace game {

// A thing that a player has once, as a stall or an avatar.
class SingleSource : public ReplaceableSource {
    REFLECTED(ReplaceableSource)

    virtual bool IsOwned() const = 0;
    bool IsOfUse() const override { return !IsOwned(); }

    int GetProductBalance() const override { return 1; }
};

}  // namespace game
