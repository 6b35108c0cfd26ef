/*
 * Moves all belts at once in the Turn::Belts phase after each move, and holds that phase until the
 * last has stopped. Initialize books MoveBelts for the level; the routine finds the tiles anew
 * each time, so it keeps no list between moves.
 */
#include "match3/levels/mechanics/TransporterMiniLogic.h"

#include <algorithm>

#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/covers/Transporter.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(TransporterMiniLogic)

static bool HasBelt(const FieldData& level) {
    return level.AnyCell([](const CellData& cell) { return cell.streamNum > 0; });
}

static const KnownMechanic belts({.name = "Transporters",
                                  .type = TransporterMiniLogic::StaticType,
                                  .isWanted = HasBelt,
                                  .place = 8});

void TransporterMiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    AfterMove::Always(*this, Turn::Belts, Moves::Each, &TransporterMiniLogic::MoveBelts);
}

engine::Routine TransporterMiniLogic::MoveBelts() {
    Show::Sound(Constants::CONVEYOR_MOVE);
    std::vector<engine::RoutineHandle> moving;
    for (Transporter* tile : FieldAssistant::Main().GetCachedItems<Transporter>()) {
        // Only tiles marked Main are started here, so the others do not set off a movement of
        // their own.
        if (tile->Main) {
            moving.push_back(tile->Move().Start());
        }
    }
    // The handles are copied into the condition. With none started it is false at once, and the
    // routine goes on.
    co_await engine::While(
        [moving] { return std::ranges::any_of(moving, &engine::RoutineHandle::IsRunning); });
    SessionAssistant::RaiseEventCount();
}

}  // namespace match3
