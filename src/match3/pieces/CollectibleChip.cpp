#include "match3/pieces/CollectibleChip.h"

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/moves/SessionAssistant.h"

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

engine::Routine CollectibleChip::Leave(std::string flight) {
    BusyHold busy = SessionAssistant::matching.Take("piece in a basket");
    co_await engine::Seconds(0.1);
    SessionAssistant::Collect(id, *this, flight);
    Show::Sound(Constants::MUSHROOM_COLLECT_SOUND);
    busy.Release();
    ParentRemove();
    Object().Destroy();
}

}  // namespace match3
