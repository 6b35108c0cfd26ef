/*
 * Checks and charges several price items together, leaving the work to each item's own methods.
 */
#include "settings/PricePack.h"

#include <algorithm>

namespace settings {

FIELDS(PricePack, Prices)

bool PricePack::CanSubstract() const {
    // An empty pack can be paid.
    return std::ranges::all_of(Prices, [](const auto& item) { return item->CanSubstract(); });
}

void PricePack::Substract() {
    for (const std::unique_ptr<PriceItem>& item : Prices) {
        item->Substract();
    }
}

}  // namespace settings
