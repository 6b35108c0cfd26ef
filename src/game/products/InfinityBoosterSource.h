#pragma once

#include "core/types/BoosterType.h"
#include "game/products/ShownSource.h"

namespace game {

// Seconds in which one kind of booster is free.
class InfinityBoosterSource : public ShownSource, public IInfinityTimer {
    REFLECTED(ShownSource)

    core::BoosterType BoosterType() const { return _boosterType; }

    void DoAction(int count) override;
    int GetProductBalance() const override;

private:
    core::BoosterType _boosterType = core::BoosterType::Lightning;
};

}  // namespace game
