#include "match3/moves/SwapExtension.h"

#include "match3/board/Slot.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

bool SwapUnlocked(const Chip& chip) {
    return !chip.IsDestroing() && !chip.IsMoving() &&
           !chip.Has(LockSwap | SwappingState | SwappingAnim | CollapseToPowerup);
}

// Pieces on belts can be swapped.
bool SwapUnlocked(const Slot& slot) {
    return !slot.Has(Locked | LockSwap | WaitChip) && !SessionAssistant::IsSlotLocked(slot);
}

bool ShuffleUnlocked(const Chip& chip) {
    return !chip.Has(LockShuffle);
}

bool ShuffleUnlocked(const Slot& slot) {
    return !slot.Has(LockShuffle);
}

}  // namespace match3
