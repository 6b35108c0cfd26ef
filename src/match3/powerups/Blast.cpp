/*
 * Gives power-ups their shared timing, order and force for an explosion. Distance feeds the delay
 * and the push, so pieces further out react in step with the blast. HitLater ends in Hit after a
 * wait, and Shake uses Push for the cells around the blast.
 */
#include "match3/powerups/Blast.h"

#include <algorithm>
#include <cstdlib>

#include "core/util/InvokeHelper.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/pieces/Chip.h"

namespace match3 {

void Blast::TellActivation(Slot* from, Slot* to) {
    EventManager::Notify(&IExplosionActivationEventHandler::OnExplosionActive, from, to);
}

int Blast::Distance(Cell way) {
    // The larger of the two parts counts: {2, -3} is 3 away and {1, 1} is 1 away.
    return std::max(std::abs(way.x), std::abs(way.y));
}

float Blast::DelayAt(int distance) {
    return Constants::BOMB_PUNCH_DELAY +
           Constants::BOMB_PUNCH_DELAY_STEP * static_cast<float>(distance);
}

void Blast::Hit(Slot& slot, Interact::ExplosionInfo explosion) {
    constexpr float SecondsToFade = 1.3f, Pause = 0.2f;
    slot.ShowSelection();
    slot.HideSelection(SecondsToFade, Pause);
    slot.ProcessExplode(explosion);
}

void Blast::HitLater(Slot& slot, Interact::ExplosionInfo explosion, float delay) {
    core::InvokeHelper::Invoke(
        [slot = engine::Ref(&slot), explosion] {
            // The slot may be gone by the time the delay is over; then nothing is hit.
            if (slot) {
                Hit(*slot, explosion);
            }
        },
        delay);
}

std::vector<engine::Ref<Slot>> Blast::NearestFirst(Cell middle) {
    const auto& all = FieldAssistant::Main().allSlots;
    std::vector<engine::Ref<Slot>> cells(all.begin(), all.end());
    // Squares of the straight distance suffice for sorting: {1, 1} gives 2 and comes before {2, 0}
    // with 4. Cells equally far away keep their order in allSlots.
    std::ranges::stable_sort(cells, {}, [middle](const engine::Ref<Slot>& cell) {
        const int across = cell->x - middle.x, up = cell->y - middle.y;
        return across * across + up * up;
    });
    return cells;
}

void Blast::Push(const Slot& middle, const Slot& slot, float delay) {
    Chip* chip = slot.GetChip();
    if (!chip || !chip->explosionStressEnable) {
        return;
    }
    Cell way{slot.x - middle.x, slot.y - middle.y};
    engine::Vec2 direction(static_cast<float>(way.x), static_cast<float>(way.y));
    float force = Constants::BOMB_PUNCH_FORCE +
                  Constants::BOMB_PUNCH_FORCE_STEP * static_cast<float>(Distance(way) - 1);
    // Dividing by the length leaves only the direction, so slanted pushes aren't stronger. The two
    // cells must differ, or the length is 0. For {3, 4} the force is the base plus three steps,
    // along {0.6, 0.8}.
    chip->AddImpulse(direction * (force / direction.Length()), delay);
}

void Blast::Shake(const Slot& middle, const Constants::Map& ring) {
    for (Cell way : ring) {
        const Slot* slot = FieldAssistant::Main().GetSlot(middle.GetCell() + way);
        // Cells of the ring without a slot, or with any ability on them, stay still.
        if (slot && slot->EmptyAbilityList()) {
            Push(middle, *slot, DelayAt(Distance(way) - 1));
        }
    }
}

}  // namespace match3
