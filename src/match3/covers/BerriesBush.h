#pragma once

#include "match3/covers/Block.h"

namespace match3 {

// A bush in its own cell. Each hit shakes a ladybird out of it.
class BerriesBush : public Block {
    REFLECTED(Block)

    void TryCrush() override;
};

// A bottle of ladybirds: of several hits at once only one counts.
class Bottle : public BerriesBush {
    REFLECTED(BerriesBush)

    void Initialize() override;
    void TryCrush() override;

private:
    int lastEvent = 0;
};

}  // namespace match3
