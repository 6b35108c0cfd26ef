#pragma once

#include "game/products/ShownSource.h"

namespace game {

// Seconds in which lost levels cost no life.
class InfinityLivesSource : public ShownSource, public IInfinityTimer {
    REFLECTED(ShownSource)

    void DoAction(int count) override;
    int GetProductBalance() const override;
};

}  // namespace game
