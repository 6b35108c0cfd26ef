#pragma once

#include <vector>

#include "engine/scene/Routine.h"
#include "match3/board/IAbility.h"
#include "match3/board/OncePerMove.h"

namespace match3 {

class Board;
class Chip;
class Slot;

// Something that lies on a piece or a cell and changes what it does: ice, a rope, honey. It sees
// every hit and touch before what is below. A kind overrides what it takes part in:
//
//     class RopeAbility : public Ability {
//         REFLECTED(Ability)
//         RopeAbility() { SetLocks(LockSwap | LockDestroy); }
//         bool OnMatch(Interact::MatchInfo) override { return Tear(); }
//
// It is a scene object of its own. Taking it off with GetRoot()->RemoveAbility(*this) doesn't
// destroy it; Vanish() does both. The board's registry knows each by its exact type.
//
// A thing over several cells lies on all their pieces, and gets the hits of each (see DummyChip).
class Ability : public IAbility {
    REFLECTED(IAbility)

    int X() const override;
    int Y() const override;

    bool Has(Lock wanted) const override { return (locks & wanted) != NoLock; }

    bool OnMatch(Interact::MatchInfo) override { return false; }
    bool OnExplode(Interact::ExplosionInfo) override { return false; }
    bool OnMatchNear(int) override { return false; }
    bool OnPressDown(IHandlerVisitor&) override { return false; }
    bool OnPressUp(IHandlerVisitor&) override { return false; }
    bool OnClick(IHandlerVisitor&) override { return false; }
    bool OnSwap(IHandlerVisitor&, Side) override { return false; }
    bool OnMove(IHandlerVisitor&, engine::Vec2) override { return false; }
    void OnFocused() override {}
    void OnUnfocused() override {}

    // Of several the one on which it was laid last: that one tells where it is.
    AbilityRoot* GetRoot() const override;
    void SetRoot(AbilityRoot* root) override;  // one more; null: it lies on nothing now
    int GetLayer() const override { return layer; }
    void SetLayer(int newLayer) override;  // its pictures move along

    // Off all that it lies on, and gone.
    void Vanish();

    // How thick it is, where a level says that.
    virtual void SetPower(int) {}

    // What gravity asks for the cells around it. Who changes an answer calls BoardChanges::Note().
    virtual bool HoldsPiece() const { return false; }   // nothing comes out; LockGravity holds it
    virtual bool BlocksWay() const { return false; }    // pieces above slide around its cell
    virtual bool MakesPieces() const { return false; }  // its cell is filled by itself

    void WhenCreated() override;
    void WhenDestroyed() override;

protected:
    // What it imposes on its root besides LockCollapse, which all of them do.
    void SetLocks(Lock all);

    // The piece or the cell that it lies on; null when it is on none, or on the other.
    Chip* GetChip() const;
    Slot* GetSlot() const;

    OncePerMove oncePerMove;

private:
    friend class AbilityRoot;
    void Leave(const AbilityRoot& root);
    void LeaveAll();

    engine::Ref<Board> board;
    std::vector<engine::Ref<AbilityRoot>> _roots;
    Lock locks = LockCollapse;
    int layer = 0;
};

}  // namespace match3
