#pragma once

#include <vector>

#include "game/settings/BoosterItem.h"

namespace game {

// What there is to know of all boosters. Of two items of one kind the first counts.
class BoostersSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:BoosterSettings";

    std::vector<BoosterItem> boosterItems;

    const BoosterItem* GetBoosterItem(core::BoosterType type) const;  // null when there is none

    int GetBoosterPrice(core::BoosterType type) const;        // of three
    int GetBoosterPriceSingle(core::BoosterType type) const;  // what one of them is worth
    int GetBoosterMinMatch3Level(core::BoosterType type) const;

    // Whether one is given when the level is reached; `type` is then its kind.
    bool IsNewBoosterUnlocked(int level, core::BoosterType& type) const;
};

}  // namespace game
