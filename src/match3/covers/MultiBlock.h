#pragma once

#include "match3/covers/Block.h"

namespace match3 {

// One block over a rectangle of cells, of which its own is the upper left one. Only explosions
// break it, each of its cells that one reaches by a level. Pieces below it stay in sight.
class MultiBlock : public Block {
    REFLECTED(Block)

    int width = 1;
    int height = 1;
    int GetArea() const { return width * height; }

    void Initialize() override;
    bool ProcessMatchIn(Interact::MatchInfo) override { return false; }
    bool ProcessMatchNear(int) override { return false; }
    void TryCrush() override;

private:
    void SetBlockArea();

    std::vector<CoveredCell> cells;
};

}  // namespace match3
