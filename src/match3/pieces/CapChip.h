#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// A cap that brings moves, as many as it says. A match beside it or an explosion tosses it up to
// the counter.
class CapChip : public Chip {
    REFLECTED(Chip)

    void Initialize(const CellData* cell) override;
    int GetMoveCount() const { return _movesCount; }
    void SetMoveCount(int moves);  // less than 1 changes nothing

    bool DoMatch(Interact::MatchInfo) override { return true; }
    bool DoMatchNear(int) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;

private:
    void Attack();
    engine::Routine FlyToMoves();

    int _movesCount = 1;
};

}  // namespace match3
