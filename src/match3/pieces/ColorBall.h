#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// A beach ball. A match of its colour beside it, or any explosion, collects it.
class ColorBall : public Chip {
    REFLECTED(Chip)

    int targetReactionColor = -1;

    void Initialize(const CellData* cell) override;
    using Chip::Collect;
    bool Collect();  // false when it is on its way already

    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int nearId) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    engine::Routine Leave();

    bool _destroyed = false;
};

}  // namespace match3
