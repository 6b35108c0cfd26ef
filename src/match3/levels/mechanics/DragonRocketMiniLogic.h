#pragma once

#include <vector>

#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

class Slot;

// Where things fly that look for a target by themselves. Every level has one:
//
//     auto* targets = SessionAssistant::Logic()->GetMatch3MiniLogic<DragonRocketMiniLogic>();
//     Slot* target = targets->GetTarget();
//     AimedAt aimed(*target);
class DragonRocketMiniLogic : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)

    // A cell whose hit helps an unfinished goal, the first goal first; else one with any fruit.
    // Neither one of these nor one at which something flies already. Null when there is none.
    Slot* GetTarget(std::vector<Slot*> blacklist = {}) const;
    // The same for what explodes there: it spares power-ups and machines, which would be wasted.
    Slot* GetTargetForRocket() const;
    // The goals that still want something, as the player sees them.
    static std::vector<int> GetTargetIdlist();

    bool IsComplete() const override { return true; }
};

}  // namespace match3
