#pragma once

#include <vector>

#include "assets/AssetBundleObject.h"
#include "core/types/BoosterType.h"

namespace game {

// One kind of booster.
struct BoosterItem {
    REFLECTED()
    core::BoosterType type = core::BoosterType::Lightning;
    assets::AssetBundleGameObject prefabAsset;  // its icon
    int minMatch3Level = 0;                     // from this level on it can be used
    bool autoReward = false;                    // some are given when that level is reached

    // Coins for three of them: usually the first, the others for players who have lost so often
    // that they are offered help.
    std::vector<int> price;

    int Price(int stage) const;  // beyond the last stage: the last price
};

}  // namespace game
