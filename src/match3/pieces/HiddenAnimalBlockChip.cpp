/*
 * Runs stumps that lose a level with each match nearby or accepted explosion and tell their
 * listeners about it. Initialize, Attack and the removal each send an event with the stump itself,
 * so whoever handles the hidden animals can follow its state. ShowLevel keeps the pictures in step
 * with the level, and Crush takes the stump off the board once no level is left.
 */
#include "match3/pieces/HiddenAnimalBlockChip.h"

#include <algorithm>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/HiddenAnimalAbility.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(HiddenAnimalBlockChip, sprites, front)
FIELDS(HiddenAnimalNYBlockChip)

static const KnownPiece stump({.name = "HiddenAnimalBlockChip",
                               .inCells = {ChipType::HiddenAnimalBlockChip}});
static const KnownPiece snowyStump({.name = "HiddenAnimalNYBlockChip",
                                    .inCells = {ChipType::HiddenAnimalNYBlockChip}});
static const PieceLetter stumpLetter("St", "HiddenAnimalBlockChip",
                                     "stump in which an animal may hide", [](CellData& cell) {
                                         cell.id =
                                             static_cast<int>(ChipType::HiddenAnimalBlockChip);
                                     });
static const PieceLetter snowyLetter("Sn", "HiddenAnimalNYBlockChip", "the same under snow",
                                     [](CellData& cell) {
                                         cell.id =
                                             static_cast<int>(ChipType::HiddenAnimalNYBlockChip);
                                     });

void HiddenAnimalBlockChip::Initialize(const CellData* cell) {
    if (cell) {
        // The animal's own level setting wins over the cell's hit points when it is above zero:
        // level 0 with 3 hit points gives 3, and both at zero give 1. Without a cell the level
        // stays at 1, which is an open stump.
        _level = std::max(cell->hA.level > 0 ? cell->hA.level : cell->hp, 1);
    }
    ShowLevel();
    EventManager::Notify(&IHiddenAnimalBlockChipHandler::OnInit, *this);
}

bool HiddenAnimalBlockChip::IsAnimalInside() const {
    return GetAbilityWithDerived<HiddenAnimalAbility>() != nullptr;
}

void HiddenAnimalBlockChip::ShowLevel() {
    BoardArt::ShowLevel(*this, sprites, std::min(_level, static_cast<int>(sprites.size())));
    // The front part shows only at level 1 and is emptied otherwise; the snow does the opposite
    // and shows only above level 1.
    BoardArt::Show(*this, IsOpen() ? front : "", "art/front");
    BoardArt::SetVisible(*this, IsHide(), "art/snow");
}

void HiddenAnimalBlockChip::Shake() {
    Show::Clip(*this, "HiddenAnimalBlockChipShake");
    Show::Effect(Constants::BLOCK_CLICK_EFFECT, Object().WorldPosition());
}

// --- hits

bool HiddenAnimalBlockChip::DoMatchNear(int) {
    Attack();
    return true;
}

bool HiddenAnimalBlockChip::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

void HiddenAnimalBlockChip::Attack() {
    // The crush clip still runs after the last hit, and hits during it must not lower the level
    // again.
    if (IsDestroing()) {
        return;
    }
    --_level;
    Show::Sound(Constants::BLOCK_CRUSH_SOUND);
    Show::Effect(Constants::BLOCK_CRUSH_EFFECT, Object().WorldPosition());
    // Sent after the level has dropped, so listeners read the new one: a stump at 2 is already
    // open when they hear of the hit. The last hit sends this event too, with level 0, before the
    // one for removal.
    EventManager::Notify(&IHiddenAnimalBlockChipHandler::OnAttack, *this);
    if (_level > 0) {
        ShowLevel();
        Show::Clip(*this, "HiddenAnimalBlockChipShake");
        return;
    }
    EventManager::Notify(&IHiddenAnimalBlockChipHandler::OnRemove, *this);
    Crush().Start();
}

// Its cell is free at once.
engine::Routine HiddenAnimalBlockChip::Crush() {
    SetDestroing();
    // Has to come before ParentRemove, while the stump can still name its slot.
    EventManager::Notify(&IBlockDestroyEventHandler::OnBlockDestroy, GetSlot());
    ParentRemove();
    // Only the picture is left by now; the object goes when its clip has ended.
    co_await engine::Seconds(Show::Clip(*this, Constants::BLOCK_CRUSH_ANIM));
    Object().Destroy();
}

}  // namespace match3
