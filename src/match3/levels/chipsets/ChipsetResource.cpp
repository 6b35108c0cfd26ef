/*
 * Builds a new WeightChipset from the stored items; each call gives the caller one of its own.
 */
#include "match3/levels/chipsets/ChipsetResource.h"

namespace match3 {

FIELDS(ChipsetResource, _items)

std::unique_ptr<WeightChipset> ChipsetResource::GetChipSet() const {
    auto chipset = std::make_unique<WeightChipset>();
    for (const WeightedChipItem& item : _items) {
        // If an id is listed twice, the later weight counts.
        chipset->AddChip(item.id, item.weight);
    }
    return chipset;
}

}  // namespace match3
