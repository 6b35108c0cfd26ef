/*
 * Ties a piece to a cell and unties it, keeping both ends in step: the holder's chip and the
 * piece's parentSlot. SetChip first lets the old piece go, then takes the new one out of the cell
 * where it was, so a piece lies in one cell at most. Release clears both ends, also when the
 * holder is destroyed.
 */
#include "match3/board/SlotForChip.h"

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/MatchMap.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(SlotForChip)

SlotForChip* SlotForChip::operator[](Side side) const {
    Slot* neighbour = slot->GetNearSlot(side);
    return neighbour ? &neighbour->Holder() : nullptr;
}

void SlotForChip::SetChip(Chip* next) {
    BoardChanges::Note();
    if (chip) {
        chip->OnUnfocused();
        // Noted now because Release clears parentSlot. In a swap the piece pushed out of A reaches
        // B without a parentSlot, and its prevSlot still says A.
        chip->prevSlot = this;
        Release(*chip);
    }
    // Taken while the cell is empty: Slot::GetInstanceLayer answers with the piece's own layer
    // once one lies here.
    int layer = slot->GetLayer();
    if (!next) {
        return;
    }
    if (SlotForChip* before = next->parentSlot) {
        next->prevSlot = before;
        before->Release(*next);
    }
    slot->GetBoard().KeepWithOthers(*next);
    chip = next;
    next->SetCarrier(nullptr);
    next->parentSlot = this;
    next->SetHome(Object().Position());
    next->OnFocused();
    next->SetLayer(layer + 1);
}

// By the time a destroyed piece leaves, another may lie here.
void SlotForChip::Release(Chip& leaving) {
    leaving.parentSlot = nullptr;
    if (!chip || chip == &leaving) {
        chip = nullptr;
        BoardChanges::Note();
        if (slot->HasBoard()) {
            slot->GetBoard().freeCells.Note(*slot);
        }
    }
}

// Builds a new map for each call, so the answer fits the board of that moment.
Solution SlotForChip::MatchAnaliz() const {
    return MatchMap(slot->GetBoard()).Analyse(slot->x, slot->y);
}

void SlotForChip::WhenCreated() {
    slot = Object().Get<Slot>();
}

void SlotForChip::WhenDestroyed() {
    if (chip) {
        Release(*chip);
    }
}

}  // namespace match3
