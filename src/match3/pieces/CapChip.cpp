#include "match3/pieces/CapChip.h"

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/LevelPanel.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/Flight.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(CapChip)

static const KnownPiece cap({.name = "Cap",
                             .inCells = {ChipType::Jam},
                             .takes = TakesCovers::IceAndRope});
static const PieceLetter capLetter("Ca", "Cap", "cap that brings moves", [](CellData& cell) {
    cell.id = static_cast<int>(ChipType::Jam);  // its number in levels
    cell.countFreeMoves = 3;
});

void CapChip::Initialize(const CellData* cell) {
    SetMoveCount(cell ? cell->countFreeMoves : 0);
}

void CapChip::SetMoveCount(int moves) {
    _movesCount = moves < 1 ? _movesCount : moves;
    Show::Number(*this, _movesCount);
}

void CapChip::Attack() {
    if (!IsDestroing()) {
        SetDestroing();
        FlyToMoves().Start();
    }
}

// The level doesn't end before its moves have come.
engine::Routine CapChip::FlyToMoves() {
    constexpr float Speed = 8;
    BusyHold busy = SessionAssistant::processing.Take("cap");
    const engine::Vec3 from = Object().WorldPosition();
    const float seconds = Flight::Seconds(from, LevelPanel::PlaceOfMoves, Speed);
    Show::Fly(Constants::MOVECAP_COLLECT_EFFECT, from, Show::PlaceOf(Show::Part::Moves), seconds);
    Show::Sound(Constants::CHIP_CRUSH_SOUND);
    BoardArt::SetVisible(*this, false);
    EventManager::Notify(&IJellyEventHandler::OnChipDestroy, GetSlot());
    ParentRemove();
    co_await engine::Seconds(seconds);
    Show::Sound(Constants::BUY_ADDITIONAL_MOVES);
    SessionAssistant::Logic()->ApplyGoods(ExtraMoves(_movesCount));
    Show::MoreMoves(_movesCount);
    Object().Destroy();
}

bool CapChip::DoMatchNear(int) {
    Attack();
    return true;
}

bool CapChip::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

}  // namespace match3
