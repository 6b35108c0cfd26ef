#include "match3/pieces/BoxChip.h"

#include <algorithm>

#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/BlockContainer.h"

namespace match3 {

FIELDS(BoxChip)

// --- what is inside

Chip* BoxChip::Content() const {
    return Object().Need<BlockContainer>().Content();
}

void BoxChip::Insert(Chip* chip) {
    Object().Need<BlockContainer>().Insert(chip);
}

Chip* BoxChip::Extract() {
    return Object().Need<BlockContainer>().Extract();
}

void BoxChip::Place(std::string_view name, Slot& slot, const CellData& cell) {
    auto* box = dynamic_cast<BoxChip*>(
        FieldAssistant::Main().GetNew(name, slot.Object().Position(), &cell));
    if (!box) {
        return;
    }
    if (Chip* chip = slot.GetChip()) {
        box->Insert(chip);
        chip->prevSlot = &slot.Holder();
    }
    slot.SetChip(box);
}

// --- hits

void BoxChip::SetPower(int strength) {
    _power = std::clamp(strength, 1, MaxPower());
    SetSkin(_power - 1);
}

void BoxChip::Attack() {
    if (!SessionAssistant::IsPlaying() || _power < 1) {
        return;
    }
    Show::Sound(Constants::BLOCK_CRUSH_SOUND);
    Show::Effect(Constants::BLOCK_CRUSH_EFFECT, Object().WorldPosition());
    --_power;
    if (_power > 0) {
        Show::Clip(*this, "attack");
        SetSkin(_power - 1);
        return;
    }
    const Goal goal = GetGoal();
    SessionAssistant::Collect(goal.id, *this, goal.flight);
    SpawnContent();
}

void BoxChip::SpawnContent() {
    Chip* inside = Extract();
    Slot* slot = GetSlot();
    ParentRemove();
    DestroyChip(Notify::Yes);
    if (inside && slot) {
        slot->SetChip(inside);
        inside->SettleAtOnce();
    } else {
        EventManager::Notify(&IBlockDestroyEventHandler::OnBlockDestroy, slot);
    }
}

bool BoxChip::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

bool BoxChip::DoMatchNear(int) {
    Attack();
    return true;
}

}  // namespace match3
