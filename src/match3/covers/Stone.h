#pragma once

#include "match3/covers/Block.h"

namespace match3 {

// A rock. Explosions break it level by level, matches beside it the last one alone.
class Stone : public Block {
    REFLECTED(Block)

    bool ProcessMatchNear(int) override;
    void TryCrush() override;

    // Its last level is broken, though it can still be seen.
    bool Destroying() const { return destroying; }

private:
    engine::Routine FadeOut();

    bool destroying = false;
};

}  // namespace match3
