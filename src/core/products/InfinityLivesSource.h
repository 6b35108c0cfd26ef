#pragma once

#include "core/products/ShownSource.h"

namespace core {

// Seconds in which lost levels cost no life.
class InfinityLivesSource : public ShownSource, public IInfinityTimer {
    REFLECTED(ShownSource)

    void DoAction(int count) override;
    int GetProductBalance() const override;
};

}  // namespace core
