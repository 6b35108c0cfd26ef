/*
 * Answers what a booster costs, from which level it can be used and which one a level gives, by
 * searching the list of items. A booster that isn't listed gets a very high price and no minimum
 * level.
 */
#include "game/settings/BoostersSettings.h"

#include <algorithm>
#include <cmath>

#include "engine/base/FindIn.h"

namespace game {

FIELDS(BoosterItem, type, prefabAsset, minMatch3Level, autoReward, price)
FIELDS(BoostersSettings, boosterItems)

constexpr int PriceOfUnknownBooster = 9999;

int BoosterItem::Price(int stage) const {
    // This has to come first: with no prices, size() - 1 below would wrap around to a huge index.
    if (price.empty()) {
        return PriceOfUnknownBooster;
    }
    // With prices 100 and 200, stage 0 costs 100, and stage 1 or 5 costs 200.
    return price[std::min<std::size_t>(stage, price.size() - 1)];
}

const BoosterItem* BoostersSettings::GetBoosterItem(core::BoosterType type) const {
    return engine::FindIn(boosterItems, type, &BoosterItem::type);
}

int BoostersSettings::GetBoosterPrice(core::BoosterType type) const {
    const BoosterItem* item = GetBoosterItem(type);
    return item ? item->Price(0) : PriceOfUnknownBooster;
}

int BoostersSettings::GetBoosterPriceSingle(core::BoosterType type) const {
    const BoosterItem* item = GetBoosterItem(type);
    // The price is for three, so 100 gives 33 and 200 gives 67. Dividing by 3.0 keeps the fraction
    // for the rounding.
    return item ? static_cast<int>(std::lround(item->Price(0) / 3.0)) : PriceOfUnknownBooster;
}

int BoostersSettings::GetBoosterMinMatch3Level(core::BoosterType type) const {
    const BoosterItem* item = GetBoosterItem(type);
    return item ? item->minMatch3Level : 0;
}

bool BoostersSettings::IsNewBoosterUnlocked(int level, core::BoosterType& type) const {
    auto item = std::ranges::find_if(boosterItems, [level](const BoosterItem& each) {
        // The level must match exactly; a booster of an earlier level is not found later.
        return each.autoReward && each.minMatch3Level == level;
    });
    // `type` is written in both cases. When the result is false, Lightning is only a filler.
    type = item == boosterItems.end() ? core::BoosterType::Lightning : item->type;
    return item != boosterItems.end();
}

}  // namespace game
