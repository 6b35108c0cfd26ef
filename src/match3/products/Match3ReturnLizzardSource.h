#pragma once

#include "game/products/ShownSource.h"

namespace match3 {

// Lizards that have won go down again by so many cells, and the level goes on.
class Match3ReturnLizzardSource : public game::ShownSource {
    REFLECTED(game::ShownSource)

    void DoAction(int count) override;
    int GetProductBalance() const override { return 0; }
};

}  // namespace match3
