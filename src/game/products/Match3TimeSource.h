#pragma once

#include "game/products/ShownSource.h"

namespace game {

// Seconds for the level that is played, which goes on when it had stopped for lack of them.
class Match3TimeSource : public ShownSource {
    REFLECTED(ShownSource)

    void DoAction(int count) override;
    int GetProductBalance() const override { return 0; }
};

}  // namespace game
