#pragma once

#include "game/products/ShownSource.h"
#include "match3/boosters/BoosterType.h"

namespace game {

// Seconds in which one kind of booster is free.
class InfinityBoosterSource : public ShownSource, public IInfinityTimer {
    REFLECTED(ShownSource)

    match3::BoosterType BoosterType() const { return _boosterType; }

    void DoAction(int count) override;
    int GetProductBalance() const override;

private:
    match3::BoosterType _boosterType = match3::BoosterType::Lightning;
};

}  // namespace game
