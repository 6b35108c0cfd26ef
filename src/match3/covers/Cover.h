#pragma once

#include "match3/board/AbilityRoot.h"

namespace match3 {

// Takes every hit and every touch, so that nothing reaches what it lies on. Kinds of it override
// what they do about them: those that show something when they are touched call TellClick.
class Cover : public Ability {
    REFLECTED(Ability)

    bool OnMatch(Interact::MatchInfo) override { return true; }
    bool OnExplode(Interact::ExplosionInfo) override { return true; }
    bool OnMatchNear(int) override { return true; }
    bool OnPressDown(IHandlerVisitor&) override { return true; }
    bool OnPressUp(IHandlerVisitor&) override { return true; }
    bool OnClick(IHandlerVisitor&) override { return true; }
    bool OnSwap(IHandlerVisitor&, Side) override { return true; }
    bool OnMove(IHandlerVisitor&, engine::Vec2) override { return true; }
};

}  // namespace match3
