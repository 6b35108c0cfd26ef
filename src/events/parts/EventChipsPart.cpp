/*
 * Swaps some plain pieces on the board for those of the event. Convert draws the number once and
 * calls ConvertOne with a step between, and ConvertOne takes a random slot whose piece FindChange
 * knows.
 */
#include "events/parts/EventChipsPart.h"

#include "engine/base/FindIn.h"
#include "engine/base/Random.h"
#include "match3/board/Board.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/pieces/CollectEventChip.h"

namespace events {

using match3::Slot;

FIELDS(ChangeItemInfo, id, name)
FIELDS(EventChipsPart, minConvertItemsCount, maxConvertItemsCount, showEffectOnSpawn,
       m_GenerateItems)

engine::Routine EventChipsPart::Convert(engine::Ref<EventChipsPart> self) {
    // The upper end is left out: 6 and 10 give 6 to 9.
    const int count =
        engine::Random::Rules().Range(self->minConvertItemsCount, self->maxConvertItemsCount);
    // The part may be gone after a wait, so self is looked at before each round.
    for (int i = 0; i < count && self; ++i) {
        self->ConvertOne();
        co_await engine::NextStep();
    }
}

const ChangeItemInfo* EventChipsPart::FindChange(const Slot& slot) const {
    const match3::Chip* chip = slot.GetChip();
    // A CollectEventChip is passed over whatever its id, so one that was just put down isn't
    // swapped again.
    return !chip || dynamic_cast<const match3::CollectEventChip*>(chip)
               ? nullptr
               : engine::FindIn(m_GenerateItems, chip->id, &ChangeItemInfo::id);
}

void EventChipsPart::ConvertOne() {
    match3::Board& board = match3::FieldAssistant::Main();
    Slot* slot = board.GetRandomSlotToReplaceChip(
        match3::Pieces::PlainOnly, [this](Slot& one) { return FindChange(one) != nullptr; });
    if (!slot) {
        return;
    }
    // Copied first, because FindChange reads the piece that the next lines take away.
    const std::string name = FindChange(*slot)->name;
    slot->GetChip()->HideChip();
    board.GetNew(name, *slot);
    if (showEffectOnSpawn) {
        match3::Show::Effect(match3::Constants::BOMB_APPEAR_EFFECT, slot->Object().WorldPosition());
    }
}

}  // namespace events
