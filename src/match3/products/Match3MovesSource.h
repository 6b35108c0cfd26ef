#pragma once

#include "game/products/ShownSource.h"

namespace match3 {

// Moves for the level that is played, which goes on when it had stopped for lack of them.
class Match3MovesSource : public game::ShownSource {
    REFLECTED(game::ShownSource)

    void DoAction(int count) override;
    int GetProductBalance() const override { return 0; }

private:
    bool canContinueSession = true;  // else the level just gets more moves
};

}  // namespace match3
