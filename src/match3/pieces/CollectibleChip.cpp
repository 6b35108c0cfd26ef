#include "match3/pieces/CollectibleChip.h"

#include "match3/board/Slot.h"

namespace match3 {

FIELDS(CollectibleChip)

bool CollectibleChip::EachBoardStep() {
    bool goesOn = Chip::EachBoardStep();
    if (!_collecting && Focused() && IsInBasket()) {
        _collecting = true;
        SetDestroing();
        DoCollect();
    }
    return goesOn;
}

bool CollectibleChip::IsInBasket() const {
    const Slot* slot = GetSlot();
    return slot && slot->Get(Layer::Collector) && IsAtHome() &&
           !Has(LockGravity | SwappingAnim | SwappingState);
}

}  // namespace match3
