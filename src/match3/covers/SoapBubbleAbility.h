#pragma once

#include "match3/board/Ability.h"

namespace match3 {

// A soap bubble around a piece, which can be swapped in it. It bursts together with the piece.
class SoapBubbleAbility : public Ability {
    REFLECTED(Ability)

    SoapBubbleAbility() { SetLocks(LockReplace); }

    static void Enclose(Chip& chip);  // in a new one

    void AttackSoapBubble(bool notify);

    bool OnMatch(Interact::MatchInfo match) override;
    bool OnExplode(Interact::ExplosionInfo explosion) override;
    bool OnMatchNear(int) override { return true; }
    bool OnClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }
};

}  // namespace match3
