#pragma once

#include "match3/board/Ability.h"

namespace match3 {

// A prickly shell of ice around an acorn. The first hit lets it burst as soon as the board is calm:
// then the pieces on its four sides freeze, and the acorn is free.
class IceChestnutAbility : public Ability {
    REFLECTED(Ability)

    void Freeze();
    // Nothing lies on the cell that would keep the cold away.
    static bool SlotClear(const Slot& slot);

    bool OnMatch(Interact::MatchInfo) override { return true; }
    bool OnExplode(Interact::ExplosionInfo explosion) override;
    bool OnMatchNear(int) override;
    bool OnPressDown(IHandlerVisitor&) override { return true; }
    bool OnPressUp(IHandlerVisitor&) override { return true; }
    bool OnMove(IHandlerVisitor&, engine::Vec2) override { return true; }
    void OnFocused() override;
    void OnUnfocused() override;

private:
    engine::Routine Burst();
    void FreezeNeighbours();
    static bool CanFreeze(const Slot* slot);

    bool _freezeState = false;
};

}  // namespace match3
