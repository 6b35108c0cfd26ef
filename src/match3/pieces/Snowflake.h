#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// A snowflake: any hit, and any match beside it, collects it.
class Snowflake : public Chip {
    REFLECTED(Chip)

    using Chip::Collect;
    bool Collect();  // false when it is on its way already

    bool DoMatch(Interact::MatchInfo) override { return Collect(); }
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int) override { return Collect(); }
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    engine::Routine Leave();

    bool _collected = false;
};

}  // namespace match3
