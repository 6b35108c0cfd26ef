/*
 * Unwraps a box hit by hit and, with the last hit, sends the toy to its goal. Matches beside it go
 * straight to Attack, while explosions pass oncePerMove first. _powerLevel steers everything: from
 * 0 up AttackBox shows the next wrapping, and at -1 DestroyRoutine clears the cell and tells the
 * listeners.
 */
#include "match3/pieces/ToyBox.h"

#include <algorithm>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(ToyBox, boxLevelSprites, crushEffects, collectEffect)

static const KnownPiece toyBoxKinds[]{
    KnownPiece({.name = "ToyBox", .inCells = {ChipType::ToyBox}}),
    KnownPiece({.name = "ToyBoxBear", .inCells = {ChipType::ToyBoxBear}}),
};

static void WriteToy(CellData& cell, ChipType type) {
    cell.id = static_cast<int>(type);
    cell.toyInside = true;
    cell.toyBoxPowerLevel = 0;
}
static const PieceLetter toyBoxLetters[]{
    {"Tb", "ToyBox", "box with a toy duck",
     [](CellData& cell) { WriteToy(cell, ChipType::ToyBox); }},
    {"Te", "ToyBoxBear", "box with a teddy",
     [](CellData& cell) { WriteToy(cell, ChipType::ToyBoxBear); }},
};

void ToyBox::Initialize(const CellData* cell) {
    _toyInside = cell && cell->toyInside;
    // Level 2 takes three hits: 2 to 1, 1 to 0, and 0 to -1, which opens it. Without a cell there
    // is no toy and one hit is enough.
    _powerLevel = std::clamp(cell ? cell->toyBoxPowerLevel : 0, 0, HighestLevel);
    ShowLevel();
}

void ToyBox::ShowLevel() {
    BoardArt::ShowLevel(*this, boxLevelSprites, _powerLevel + 1);
    // The toy is seen only under the last wrapping, at level 0.
    BoardArt::SetVisible(*this, _toyInside && _powerLevel < 1, "art/toy");
}

bool ToyBox::Attack() {
    // Both tests keep DestroyRoutine from starting twice, which would count the toy twice.
    if (IsDestroing() || _powerLevel < 0) {
        return false;
    }
    --_powerLevel;
    if (_powerLevel < 0) {
        SetDestroing();
        DestroyRoutine().Start();
    } else {
        AttackBox();
    }
    return true;
}

void ToyBox::AttackBox() {
    Show::Effect(Constants::TOYBOX_CRUSH_EFFECT, Object().WorldPosition());
    // The level has been lowered already: a hit at 2 plays entry 1. A shorter list just leaves out
    // this extra effect.
    if (_powerLevel < static_cast<int>(crushEffects.size())) {
        Show::Effect(crushEffects[_powerLevel], Object().WorldPosition());
    }
    Show::Sound(Constants::OPEN_TOYBOX);
    Show::Clip(*this, "ChipChange");
    ShowLevel();
}

engine::Routine ToyBox::DestroyRoutine() {
    BusyHold busy = SessionAssistant::matching.Take("toy box");
    Show::Effect(Constants::TOYBOX_CRUSH_EFFECT, Object().WorldPosition());
    // An empty box never asks Collect. If there is no toy or Collect refuses it, the box breaks on
    // the spot, and the routine waits for that clip.
    if (_toyInside && SessionAssistant::Collect(id, *this, collectEffect)) {
        Show::Sound(Constants::OPEN_TOYBOX_WELL);
    } else {
        Show::Sound(Constants::CHIP_CRUSH_SOUND);
        co_await engine::Seconds(Show::Clip(*this, "Destroy"));
    }
    // Read before HideChip, as the listeners need the cell that the box stood in, and are told
    // once it is hidden.
    Slot* slot = GetSlot();
    HideChip();
    EventManager::Notify(&IBlockDestroyEventHandler::OnBlockDestroy, slot);
}

bool ToyBox::DoExplode(Interact::ExplosionInfo explosion) {
    // A held back explosion answers false and leaves the wrapping as it is.
    return oncePerMove.Lets(explosion) && Attack();
}

}  // namespace match3
