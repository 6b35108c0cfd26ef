/*
 * Runs a bomb that players can break with hits and that freezes its surroundings when its moves
 * run out. Hits go through Attack to ShowHit, which hides the bomb once its health is gone. Apart
 * from that, OnMoveHandler counts down with the session's moves and at zero has Freeze run after
 * the move. Freeze covers the four side neighbours that can take ice, and then the bomb's own
 * cell.
 */
#include "match3/pieces/IceBomb.h"

#include <algorithm>
#include <array>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/IceAbility.h"
#include "match3/covers/LockAbility.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/DummyChip.h"
#include "match3/pieces/GroundComposite.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(IceBomb, stages)

static const KnownPiece bomb({.name = "IceBomb",
                              .inCells = {ChipType::IceBomb},
                              .drawn = {ChipType::IceBomb}});
static const PieceLetter iceBombLetter("Ib", "IceBomb",
                                       "bomb that freezes its neighbours after 3 moves",
                                       [](CellData& cell) {
                                           cell.id = static_cast<int>(ChipType::IceBomb);
                                           cell.IceBombMoveDelay = 3;
                                       });

void IceBomb::WhenCreated() {
    Chip::WhenCreated();
    SessionAssistant::OnMovesCountWasChanged.Add(this, &IceBomb::OnMoveHandler);
}

void IceBomb::Initialize(const CellData* cell) {
    constexpr int HitsOfDrawn = 2, MovesOfDrawn = 3;
    // A bomb from a level takes both numbers from its cell; a drawn one has 2 hits and 3 moves.
    _healthPoint = cell ? cell->hp : HitsOfDrawn;
    _freezeMoveDelay = cell ? cell->IceBombMoveDelay : MovesOfDrawn;
    BoardArt::ShowLevel(*this, stages,
                        std::clamp(_healthPoint, 1, static_cast<int>(stages.size())));
    Show::Number(*this, _freezeMoveDelay);
}

// --- hits

void IceBomb::Attack() {
    if (_attackCooldown || _healthPoint < 1) {
        return;
    }
    // Health drops at once, but the next hit counts only after ShowHit has cleared this flag 0.1
    // seconds later.
    _attackCooldown = true;
    --_healthPoint;
    ShowHit().Start();
}

engine::Routine IceBomb::ShowHit() {
    constexpr double SecondsOfHit = 0.1;
    BusyHold busy = SessionAssistant::processing.Take("ice bomb");
    Show::Sound(Constants::ICE_CRUSH_SOUND);
    Show::Effect(Constants::ICE_CRUSH_EFFECT, Object().WorldPosition());
    if (_healthPoint > 0) {
        Show::Clip(*this, "attack");
        BoardArt::ShowLevel(*this, stages, std::min(_healthPoint, static_cast<int>(stages.size())));
    } else {
        Show::Clip(*this, "Destroy");
    }
    co_await engine::Seconds(SecondsOfHit);
    _attackCooldown = false;
    // Asked after the wait, so the broken bomb stays in place while its last effect begins.
    if (_healthPoint < 1) {
        HideChip();
    }
}

bool IceBomb::DoMatchNear(int) {
    Attack();
    return true;
}

bool IceBomb::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

// --- its time runs out

void IceBomb::OnMoveHandler(int before, int now) {
    // Only a count that falls by exactly one and stays above zero is a move: 12 to 11 counts, 12
    // to 17 and 1 to 0 don't.
    const bool isMove = now == before - 1 && now > 0 && Object().IsActive();
    // A bomb whose delay is already below 1 never counts down, so one that starts at 0 doesn't
    // freeze anything.
    if (!isMove || _freezeMoveDelay < 1 || SessionAssistant::Logic()->IsFinished()) {
        return;
    }
    --_freezeMoveDelay;
    Show::Number(*this, _freezeMoveDelay);
    if (_freezeMoveDelay < 1) {
        // With a delay of 3 the third counted move gets here. The count is then 0, so the check
        // above keeps Freeze from being asked for again.
        AfterMove::Once(*this, &IceBomb::Freeze);
    } else {
        Show::Clip(*this, Constants::CHIP_TAP_SQUASH_ANIM);
    }
}

// A shell over whatever lies there, or over nothing.
static void FreezeSlot(Slot& slot) {
    IceAbility* ice = IceAbility::Frost();
    if (!ice) {
        return;
    }
    if (Chip* chip = slot.GetChip()) {
        chip->AddAbility(*ice);
    } else {
        DummyChip::Place(slot, *ice);
    }
}

// Tells whether a neighbour takes ice. Cells off the board, with honey, water or a block are out,
// as are pieces that are locked, already iced or ground. An empty cell qualifies.
static bool CanFreeze(const Slot* slot) {
    if (!slot || slot->honey || slot->water || slot->HasBlock()) {
        return false;
    }
    const Chip* chip = slot->GetChip();
    return !chip ||
           (!chip->GetAbilityWithDerived<LockAbility>() && !chip->GetAbility<IceAbility>() &&
            !dynamic_cast<const GroundComposite*>(chip));
}

engine::Routine IceBomb::Freeze() {
    constexpr double SecondsBefore = 0.1;
    constexpr std::array freezeMap{Cell{0, -1}, Cell{-1, 0}, Cell{1, 0}, Cell{0, 1}};
    Show::Clip(*this, "RainbowDefeat");
    co_await engine::Seconds(SecondsBefore);
    Show::Effect(Constants::FROST_BOOM_EFFECT, Object().WorldPosition());
    Show::Sound(Constants::ICE_CRUSH_SOUND);
    // Kept from before HideChip, since the bomb's cell is still needed once the bomb has left.
    Slot* own = GetSlot();
    for (Cell way : freezeMap) {
        Slot* slot = FieldAssistant::Main().GetSlot(own->GetCell() + way);
        if (CanFreeze(slot)) {
            FreezeSlot(*slot);
        }
    }
    // The bomb goes first, so that the ice is meant for its cell and not for the bomb. CanFreeze
    // isn't asked about this cell.
    HideChip();
    FreezeSlot(*own);
}

}  // namespace match3
