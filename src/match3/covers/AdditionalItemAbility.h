#pragma once

#include "match3/board/Ability.h"

namespace match3 {

// Something that a live event hangs on a plain piece, to be won along with it.
class AdditionalItemAbility : public Ability {
    REFLECTED(Ability)

    bool collected = false;

    bool OnMatch(Interact::MatchInfo match) override;
    bool OnExplode(Interact::ExplosionInfo) override;

private:
    void Attack(bool notify);
};

}  // namespace match3
