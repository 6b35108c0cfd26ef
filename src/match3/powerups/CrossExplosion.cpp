/*
 * Works out an explosion from real distances: cells of the first map are hit, after a slide where
 * the force is strong enough, and pieces in the ring are only pushed. The answer is either the
 * full duration or 0.
 */
#include "match3/powerups/CrossExplosion.h"

#include <algorithm>

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/pieces/Chip.h"
#include "match3/powerups/Blast.h"

namespace match3 {

static void Slide(Chip& chip, engine::Vec2 way, float strength, float seconds) {
    // The middle has no direction; dividing by its length of 0 would spoil the vector.
    if (way != engine::Vec2()) {
        chip.PlayImpulse(way / way.Length(), strength, seconds);
    }
}

float CrossExplosion::Do(const Slot& middle) const {
    constexpr float Near = 0.05f, Weakest = 0.05f;
    const Board& field = FieldAssistant::Main();
    auto wayTo = [&](const Slot& slot) {
        return (slot.Object().Position() - middle.Object().Position()).Flat();
    };
    float longest = 0;
    float delay = 0;
    for (Cell cell : _explosionMap) {
        Slot* slot = field.GetSlot(middle.GetCell() + cell);
        if (!slot) {
            continue;
        }
        if (Chip* chip = slot->GetChip()) {
            // Near keeps the middle from dividing by 0. A force of 0.1 gives about 0.095 at
            // distance 1, so the piece slides; at distance 2 it gives about 0.049, and the cell is
            // hit at once.
            float strength = _force / (wayTo(*slot).Length() + Near);
            delay = strength > Weakest ? _duration : 0;
            if (delay > 0) {
                Slide(*chip, wayTo(*slot), strength, _duration);
            }
            longest = std::max(longest, delay);
        }
        Blast::HitLater(*slot, {_explosionType}, delay);
    }
    for (Cell cell : _impulseMap) {
        if (Chip* chip = field.GetChip(middle.x + cell.x, middle.y + cell.y)) {
            // Here the push grows with distance: force 2 gives 0.25 at 1 and 0.75 at 3.
            engine::Vec2 way = wayTo(*chip->GetSlot());
            Slide(*chip, way, way.Length() / _force * 0.5f, _duration);
        }
    }
    return longest;
}

}  // namespace match3
