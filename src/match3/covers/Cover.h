#pragma once

#include "match3/board/AbilityRoot.h"
#include "match3/moves/IInputHandler.h"

namespace match3 {

// Takes every hit and every touch, so that nothing reaches what it lies on. Kinds of it override
// what they do about them.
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

protected:
    // For those that show something when they are touched.
    bool TellClick(IHandlerVisitor& visitor) {
        visitor.OnClick(*this);
        return true;
    }
    bool TellSwap(IHandlerVisitor& visitor, Side side) {
        visitor.OnSwap(*this, side);
        return true;
    }
};

}  // namespace match3
