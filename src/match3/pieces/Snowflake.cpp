#include "match3/pieces/Snowflake.h"

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(Snowflake)

static const KnownPiece snowflake({.name = "Snowflake",
                                   .inCells = {ChipType::Snowflake},
                                   .drawn = {ChipType::Snowflake},
                                   .wanted = {ChipType::Snowflake}});
static const PieceLetter snowflakeLetter("Sf", "Snowflake", "snowflake", [](CellData& cell) {
    cell.id = static_cast<int>(ChipType::Snowflake);
});

bool Snowflake::Collect() {
    if (_collected) {
        return false;
    }
    _collected = true;
    Leave().Start();
    return true;
}

engine::Routine Snowflake::Leave() {
    BusyHold busy = SessionAssistant::matching.Take("snowflake");
    if (SessionAssistant::Collect(id, *this, Constants::SNOWFLAKE_COLLECT_EFFECT)) {
        Show::Sound(Constants::MUSHROOM_COLLECT_SOUND);
    } else {
        Show::Sound(Constants::CHIP_CRUSH_SOUND);
        Show::Effect(Constants::SNOWFLAKE_CRUSH_EFFECT, Object().WorldPosition());
        co_await engine::Seconds(Show::Clip(*this, "Destroy"));
    }
    EventManager::Notify(&IJellyEventHandler::OnChipDestroy, GetSlot());
    busy.Release();
    ParentRemove();
    Object().Destroy();
}

bool Snowflake::DoExplode(Interact::ExplosionInfo explosion) {
    return oncePerMove.Lets(explosion) && Collect();
}

}  // namespace match3
