/*
 * Shakes the ring, schedules the hits around a cell and then hits the cell itself, returning the
 * longest delay, or 0 if no cell around it exists.
 */
#include "match3/powerups/MapExplosionInstruction.h"

#include <algorithm>

#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/powerups/Blast.h"

namespace match3 {

float MapExplosionInstruction::Do(Slot& middle) const {
    Blast::Shake(middle, _impulseMap);
    float seconds = 0;
    for (Cell way : _explosionMap) {
        if (Slot* slot = FieldAssistant::Main().GetSlot(middle.GetCell() + way)) {
            // One step less than MapExplosion counts: a cell at distance 1 gets the delay of 0.
            float delay = Blast::DelayAt(Blast::Distance(way) - 1);
            seconds = std::max(seconds, delay);
            Blast::Push(middle, *slot, delay);
            Blast::HitLater(*slot, _explosionInfo, delay);
        }
    }
    Blast::Hit(middle, _explosionInfo);
    Show::Effect(Constants::BombCrushEffects[_force], middle.Object().WorldPosition());
    return seconds;
}

}  // namespace match3
