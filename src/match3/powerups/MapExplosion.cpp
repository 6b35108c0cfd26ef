/*
 * Spreads a bomb's blast outwards: each cell of its map is hit after a delay that depends on its
 * distance, and the longest delay is how long the bomb has to stay. Goals and energy are settled
 * at once, not when the hits land.
 */
#include "match3/powerups/MapExplosion.h"

#include <algorithm>

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/powerups/Blast.h"
#include "match3/powerups/Bomb.h"

namespace match3 {

float MapExplosion::Do(Bomb& bomb) const {
    float seconds = 0;
    if (const Slot* middle = bomb.GetSlot()) {
        for (Cell way : bomb.GetExplosionMap()) {
            Slot* slot = FieldAssistant::Main().GetSlot(middle->GetCell() + way);
            if (!slot) {
                continue;
            }
            float delay = Blast::DelayAt(Blast::Distance(way));
            seconds = std::max(seconds, delay);
            if (slot->EmptyAbilityList()) {
                Blast::Push(*middle, *slot, delay);
            }
            Blast::HitLater(*slot, bomb.GetExplosionInfo(), delay);
        }
        Blast::Shake(*middle, Constants::GetImpulseMap(bomb.Radius));
    }
    // Reached without a cell too: such a bomb hits nothing, yet still counts.
    bomb.CountForGoals();
    if (!bomb.isIgnoreEnergy) {
        bomb.GiveEnergy();
    }
    return seconds;
}

}  // namespace match3
