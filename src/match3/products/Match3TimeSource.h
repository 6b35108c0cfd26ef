#pragma once

#include "game/products/ShownSource.h"

namespace match3 {

// Seconds for the level that is played, which goes on when it had stopped for lack of them.
class Match3TimeSource : public game::ShownSource {
    REFLECTED(game::ShownSource)

    void DoAction(int count) override;
    int GetProductBalance() const override { return 0; }
};

}  // namespace match3
