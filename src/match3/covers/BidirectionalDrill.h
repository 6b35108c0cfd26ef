#pragma once

#include "match3/covers/Block.h"

namespace match3 {

// A drill that stands in its cell until its tank is full. Then it drills along its line to both
// sides at once, as far as the next block. Nothing else moves or breaks it.
class BidirectionalDrill : public Block {
    REFLECTED(Block)

    void Initialize() override;
    void SetMoveDirection(MoveDirection direction);
    MoveDirection Direction() const { return _directDirection; }

    void TryCrush() override {}

private:
    engine::Routine DestroyLine();
    engine::Routine DirectionDestroy(MoveDirection direction);

    MoveDirection _directDirection = MoveDirection::Down;
};

}  // namespace match3
