/*
 * Turns explosions into cracks of a statue, whose hit points choose both its picture and its end.
 * Initialize sets them from the cell; DoExplode passes a hit on to Attack when oncePerMove lets it
 * through. While points are left, Attack shows the next picture; at 0 it hands the animal to the
 * goals and hides the piece.
 */
#include "match3/pieces/StatueChip.h"

#include <algorithm>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(StatueChip, stageList, soundKey, crushEffectKey, collectEffectKey)

static const KnownPiece statueKinds[]{
    KnownPiece({.name = "FoxStatue", .inCells = {ChipType::FoxStatue}}),
    KnownPiece({.name = "ElephantStatue", .inCells = {ChipType::ElephantStatue}}),
    KnownPiece({.name = "TurtleStatue", .inCells = {ChipType::TurtleStatue}}),
};
static const PieceLetter statueLetters[]{
    {"Fs", "FoxStatue", "fox of stone",
     [](CellData& cell) { cell.id = static_cast<int>(ChipType::FoxStatue); }},
    {"Es", "ElephantStatue", "elephant of stone",
     [](CellData& cell) { cell.id = static_cast<int>(ChipType::ElephantStatue); }},
    {"Ts", "TurtleStatue", "turtle of stone",
     [](CellData& cell) { cell.id = static_cast<int>(ChipType::TurtleStatue); }},
};

StatueChip::StatueChip()
    : soundKey(Constants::ANIMAL_STATUE_CRUSH_SOUND),
      crushEffectKey(Constants::ANIMAL_STATUE_CRUSH_EFFECT) {}

void StatueChip::Initialize(const CellData* cell) {
    // No cell means the full 4 hits, and a cell's hp of 6 is cut to 4 too.
    _healthPoint = std::clamp(cell ? cell->hp : MaxHP, MinHP, MaxHP);
    BoardArt::ShowLevel(*this, stageList, _healthPoint);
}

void StatueChip::Attack() {
    // At 0 the animal is already collected, so a further hit must not count it again.
    if (_healthPoint < 1) {
        return;
    }
    --_healthPoint;
    Show::Sound(soundKey);
    Show::Effect(crushEffectKey, Object().WorldPosition());
    if (_healthPoint > 0) {
        Show::Clip(*this, "attack");
        BoardArt::ShowLevel(*this, stageList, _healthPoint);
    } else {
        CollectAnimal();
    }
}

void StatueChip::CollectAnimal() {
    // Collect gets this piece as its source, so it comes before HideChip.
    SessionAssistant::Collect(id, *this, collectEffectKey);
    HideChip();
}

bool StatueChip::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    // The answer is true even when oncePerMove held the hit back.
    return true;
}

}  // namespace match3
