#pragma once

#include <vector>

#include "match3/boosters/BoosterItem.h"

namespace match3 {

// What there is to know of all boosters. Of two items of one kind the first counts.
class BoostersSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<BoosterItem> boosterItems;

    const BoosterItem* GetBoosterItem(BoosterType type) const;  // null when there is none

    int GetBoosterPrice(BoosterType type) const;        // of three
    int GetBoosterPriceSingle(BoosterType type) const;  // what one of them is worth
    int GetBoosterMinMatch3Level(BoosterType type) const;

    // Whether one is given when the level is reached; `type` is then its kind.
    bool IsNewBoosterUnlocked(int level, BoosterType& type) const;
};

}  // namespace match3
