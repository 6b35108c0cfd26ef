/*
 * Makes a piece that is hit burst after the move and wrap its neighbours in ice. Explosions and
 * matches nearby lead to Freeze, which shows the frost, locks swaps and queues Burst; Burst ices
 * the neighbours and then removes the ability. `_freezeState` is set by the first hit and never
 * cleared: it stops a second Burst and tells other chestnuts that this piece may be iced.
 */
#include "match3/covers/IceChestnutAbility.h"

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/BlockAbility.h"
#include "match3/covers/HoneyAbility.h"
#include "match3/covers/IceAbility.h"
#include "match3/covers/LockAbility.h"
#include "match3/covers/SoapBubbleAbility.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(IceChestnutAbility)

void IceChestnutAbility::OnFocused() {
    if (Chip* chip = GetChip()) {
        // While this is set, Flowerbed::MayTurn refuses the piece. OnUnfocused takes back both the
        // bonus and the scale.
        chip->bonus = Chip::BonusType::Bonus;
        BoardArt::SetScale(*chip, 0.78f);
    }
}

void IceChestnutAbility::OnUnfocused() {
    if (Chip* chip = GetChip()) {
        chip->bonus = Chip::BonusType::None;
        BoardArt::SetScale(*chip, 1);
    }
}

bool IceChestnutAbility::OnExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Freeze();
    }
    return true;
}

bool IceChestnutAbility::OnMatchNear(int) {
    Freeze();
    return true;
}

void IceChestnutAbility::Freeze() {
    const LevelLogic* logic = SessionAssistant::Logic();
    if (_freezeState || !logic || !logic->IsPlaying() || logic->IsFinished()) {
        return;
    }
    _freezeState = true;
    SetLocks(LockSwap);
    Show::Sound(Constants::ICE_CRUSH_SOUND);
    BoardArt::SetVisible(*this, true, "art/frost");
    AfterMove::Once(*this, &IceChestnutAbility::Burst);
}

engine::Routine IceChestnutAbility::Burst() {
    constexpr double Pause = 0.1;
    co_await engine::Seconds(Pause);
    BoardArt::SetVisible(*this, false, "art/frost");
    Show::Effect(Constants::FROST_BOOM_EFFECT, Object().WorldPosition());
    // Must come before Vanish, since the slot is found through the piece that the ability still
    // sits on.
    FreezeNeighbours();
    Show::Effect(Constants::ICE_CRUSH_EFFECT, Object().WorldPosition());
    Vanish();
}

void IceChestnutAbility::FreezeNeighbours() {
    const Slot* own = GetChip() ? GetChip()->GetSlot() : nullptr;
    if (!own) {
        return;
    }
    // The four sides without the diagonals. Beyond the edge there may be no slot, and CanFreeze
    // answers false for null.
    for (Cell way : {Cell{0, -1}, Cell{-1, 0}, Cell{1, 0}, Cell{0, 1}}) {
        Slot* slot = FieldAssistant::Main().GetSlot(own->GetCell() + way);
        // Asked before Frost, so no ice is made that has nowhere to go. A yes also means that the
        // slot and its piece exist, which the next step relies on.
        IceAbility* ice = CanFreeze(slot) ? IceAbility::Frost() : nullptr;
        if (ice) {
            slot->GetChip()->AddAbility(*ice);
        }
    }
}

bool IceChestnutAbility::SlotClear(const Slot& slot) {
    return !slot.GetAbility<BlockAbility>() && !slot.GetAbility<HoneyAbility>() &&
           !slot.Get(Layer::Block);
}

// One that is about to burst itself can freeze again.
bool IceChestnutAbility::CanFreeze(const Slot* slot) {
    const Chip* chip = slot && SlotClear(*slot) ? slot->GetChip() : nullptr;
    if (!chip || chip->neverIced || chip->Has(CollapseToPowerup) ||
        chip->GetAbility<IceAbility>() || chip->GetAbilityWithDerived<LockAbility>() ||
        chip->GetAbility<SoapBubbleAbility>()) {
        return false;
    }
    auto* other = chip->GetAbility<IceChestnutAbility>();
    // If two chestnuts lie side by side and both were hit in this move, the first to burst can ice
    // the second; one that wasn't hit is left as it is.
    return !other || other->_freezeState;
}

}  // namespace match3
