#pragma once

#include "match3/pieces/Chip.h"
#include "ui/anim/FlyAnimationSettings.h"

namespace match3 {

// A balloon with a lizard: a hit sets it free.
class BallonChip : public Chip {
    REFLECTED(Chip)

    engine::Ref<ui::FlyAnimationSettings> flyAwaySettings;  // of one that nobody hit

    bool DoMatch(Interact::MatchInfo match) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int) override { return true; }
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }
    bool DoSwap(IHandlerVisitor& visitor, Side side) override { return TellSwap(visitor, side); }

private:
    void Attack();
};

}  // namespace match3
