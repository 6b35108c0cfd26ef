#include "match3/board/Immovable.h"

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"

namespace match3 {

FIELDS(ChipBehaviour)
FIELDS(Immovable, id)

Chip* Immovable::GetChip() const {
    return slot ? slot->GetChip() : nullptr;
}

void Immovable::WhenCreated() {
    board = &FieldAssistant::Main();
    board->CacheItem(*this);
}

void Immovable::WhenDestroyed() {
    if (board) {
        board->RemoveCachedItem(*this);
    }
    if (slot) {
        slot->Take(*this);
    }
}

}  // namespace match3
