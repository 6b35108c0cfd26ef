/*
 * Gives the whole game one current chip set and passes the coming and going of pieces on to it,
 * then to the event handlers.
 */
#include "match3/levels/chipsets/ChipSet.h"

#include "match3/events/Handlers.h"
#include "match3/levels/chipsets/WeightCustomChipset.h"
#include "match3/pieces/Chip.h"

namespace match3 {

void ChipSet::SetChipset(std::unique_ptr<IChipset> chipset) {
    _chipsetImpl = std::move(chipset);
}

IChipset& ChipSet::GetChipset() {
    // Made on demand, so callers never meet a null. After Clear or SetChipset, references from
    // earlier calls are no longer valid.
    if (!_chipsetImpl) {
        _chipsetImpl = std::make_unique<WeightCustomChipset>();
    }
    return *_chipsetImpl;
}

void ChipSet::Clear() {
    _chipsetImpl = nullptr;
}

void ChipSet::OnCreate(Chip& chip) {
    // Noted before anything is told, as OnDestroy reads it to take off the same id.
    chip.countedId = chip.id;
    GetChipset().OnCreate(chip.countedId);
    EventManager::Notify(&IChipEventHandler::OnCreated, chip);
}

void ChipSet::OnDestroy(Chip& chip) {
    GetChipset().OnDestroy(chip.countedId);
    EventManager::Notify(&IChipEventHandler::OnDestroyed, chip);
}

}  // namespace match3
