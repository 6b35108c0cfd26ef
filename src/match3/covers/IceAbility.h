#pragma once

#include <string>
#include <vector>

#include "engine/draw/PictureName.h"
#include "match3/board/BoardChanges.h"
#include "match3/covers/Cover.h"

namespace match3 {

// A shell of ice around a piece, in one or more layers. Each hit breaks one; until the last is gone
// the piece can do nothing but fall.
class IceAbility : public Cover {
    REFLECTED(Cover)

    std::vector<engine::PictureName> powerSprites;  // by the layers that are left
    float contentScale = 0.87f;                     // the piece is drawn so large inside

    IceAbility() { SetLocks(LockSwap | LockDestroy | LockReplace); }

    // Frost: two layers that grow around what they are then added to.
    static IceAbility* Frost();

    int Power() const { return power; }
    // More than there are pictures for can't be seen, but are there.
    void SetPower(int layers) override;
    void AttackIce();

    bool OnMatch(Interact::MatchInfo) override;
    bool OnExplode(Interact::ExplosionInfo explosion) override;
    bool OnMatchNear(int) override;
    bool OnClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

    // Fits itself to the piece, whatever is asked.
    void SetLayer(int) override;

private:
    Watched<int> power = 0;
};

}  // namespace match3
