#pragma once

#include <memory>
#include <vector>

#include "game/settings/PriceItem.h"

namespace game {

// A price in several things, paid together.
class PricePack : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<std::unique_ptr<PriceItem>> Prices;

    bool CanSubstract() const;
    void Substract();  // ask CanSubstract() first
};

}  // namespace game
