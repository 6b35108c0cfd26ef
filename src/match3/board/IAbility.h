#pragma once

#include "engine/scene/Component.h"
#include "match3/board/Interact.h"
#include "match3/board/Lock.h"
#include "match3/board/Side.h"

namespace match3 {

class AbilityRoot;
class IHandlerVisitor;

// What a hit or a touch can reach: pieces and cells, and the abilities that lie on them. The calls
// that answer a bool say true when they have taken the event; then nothing below hears of it.
class IAbility : public engine::Component {
    REFLECTED(engine::Component)

    // Its column and row; Nowhere while it has none.
    virtual int X() const = 0;
    virtual int Y() const = 0;
    static constexpr int Nowhere = -1;

    // Whether any of these locks is on.
    virtual bool Has(Lock locks) const = 0;

    virtual bool OnMatch(Interact::MatchInfo match) = 0;
    virtual bool OnExplode(Interact::ExplosionInfo explosion) = 0;
    virtual bool OnMatchNear(int nearId) = 0;  // beside it, pieces of that id matched
    virtual bool OnPressDown(IHandlerVisitor& visitor) = 0;
    virtual bool OnPressUp(IHandlerVisitor& visitor) = 0;
    virtual bool OnClick(IHandlerVisitor& visitor) = 0;
    virtual bool OnSwap(IHandlerVisitor& visitor, Side side) = 0;
    virtual bool OnMove(IHandlerVisitor& visitor, engine::Vec2 place) = 0;

    // It becomes, or is no longer, the topmost of what lies there.
    virtual void OnFocused() = 0;
    virtual void OnUnfocused() = 0;

    virtual AbilityRoot* GetRoot() const = 0;
    virtual void SetRoot(AbilityRoot* root) = 0;

    // The order in which it is drawn.
    virtual int GetLayer() const = 0;
    virtual void SetLayer(int layer) = 0;

protected:
    // The touch means this very thing. Both have taken it then.
    bool TellClick(IHandlerVisitor& visitor);
    bool TellSwap(IHandlerVisitor& visitor, Side side);
};

}  // namespace match3
