#pragma once

#include <memory>
#include <vector>

#include "settings/PriceItem.h"

namespace settings {

// A price in several things, paid together.
class PricePack : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<std::unique_ptr<PriceItem>> Prices;

    bool CanSubstract() const;
    void Substract();  // ask CanSubstract() first
};

}  // namespace settings
