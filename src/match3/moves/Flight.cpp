/*
 * Times a flight over the board and lets the piece that arrives take over its cell.
 */
#include "match3/moves/Flight.h"

#include "engine/base/Random.h"
#include "match3/board/Slot.h"
#include "match3/pieces/Chip.h"

namespace match3 {

float Flight::Seconds(engine::Vec3 from, engine::Vec3 to, float speed) {
    return SecondsOfPunch +
           engine::Distance(from, to) / speed * engine::Random::Flights().Range(0.8f, 1.f);
}

engine::Routine Flight::Land(engine::Ref<Chip> piece, engine::Ref<Slot> slot) {
    constexpr float SecondsToLand = 0.2f;
    HeldLocks landing(*slot, WaitChip);  // no panther walks into the gap
    if (Chip* chip = slot->GetChip()) {
        chip->DestroyChip(Chip::Notify::No);
    }
    co_await engine::Seconds(SecondsToLand);
    // Whatever outlasted its destruction has to make room before the new piece is set.
    if (Chip* survivor = slot->GetChip()) {
        survivor->HideChip();
    }
    slot->SetChip(piece);
}

}  // namespace match3
