#include "match3/pieces/DummyChip.h"

#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"

namespace match3 {

FIELDS(DummyChip)

// Without its ability it would go as soon as it has a cell.
DummyChip* DummyChip::Place(Slot& slot, Ability& ability, Solid solid) {
    auto* dummy = dynamic_cast<DummyChip*>(
        FieldAssistant::Main().GetNew(Constants::DUMMY_CHIP, slot.Object().Position()));
    if (dummy) {
        dummy->neverIced = dummy->shieldsSteel = solid == Solid::Yes;
        dummy->AddAbility(ability);
        slot.SetChip(dummy);
    }
    return dummy;
}

void DummyChip::DoFocused() {
    Chip::DoFocused();
    HideChip();
}

}  // namespace match3
