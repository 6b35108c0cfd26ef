/*
 * Looks boosters up in the list of the asset and answers for a missing one with a fallback instead
 * of failing. The price and level questions go through GetBoosterItem, which gives a pointer into
 * the list, valid only while the list isn't changed.
 */
#include "match3/boosters/BoostersSettings.h"

#include <algorithm>
#include <cmath>

namespace match3 {

NAMES(BoosterType, Lightning, Hammer, Bomb, Dynamite, Warhead, TwoBombs, DynamiteAndLightning,
      OrangeLighting, Glove, CrossRocket)
FIELDS(BoosterItem, type, prefabAsset, minMatch3Level, autoReward, price)
FIELDS(BoostersSettings, boosterItems)

constexpr int PriceOfUnknownBooster = 9999;

// Stages past the end get the last price: with three prices, stage 5 reads index 2. The check for
// an empty list must come first, since size() - 1 would wrap around there.
int BoosterItem::Price(int stage) const {
    if (price.empty()) {
        return PriceOfUnknownBooster;
    }
    return price[std::min<std::size_t>(stage, price.size() - 1)];
}

const BoosterItem* BoostersSettings::GetBoosterItem(BoosterType type) const {
    auto item = std::ranges::find(boosterItems, type, &BoosterItem::type);
    return item == boosterItems.end() ? nullptr : &*item;
}

int BoostersSettings::GetBoosterPrice(BoosterType type) const {
    const BoosterItem* item = GetBoosterItem(type);
    return item ? item->Price(0) : PriceOfUnknownBooster;
}

int BoostersSettings::GetBoosterPriceSingle(BoosterType type) const {
    const BoosterItem* item = GetBoosterItem(type);
    // Dividing by 3.0 keeps the fraction for rounding: a price of 50 gives 17, not 16.
    return item ? static_cast<int>(std::lround(item->Price(0) / 3.0)) : PriceOfUnknownBooster;
}

int BoostersSettings::GetBoosterMinMatch3Level(BoosterType type) const {
    const BoosterItem* item = GetBoosterItem(type);
    return item ? item->minMatch3Level : 0;
}

// The level must match exactly, so a level that was skipped isn't made up for here. The type is
// written in either case, Lightning when nothing is found, so only the returned value tells
// whether it counts.
bool BoostersSettings::IsNewBoosterUnlocked(int level, BoosterType& type) const {
    auto item = std::ranges::find_if(boosterItems, [level](const BoosterItem& each) {
        return each.autoReward && each.minMatch3Level == level;
    });
    type = item == boosterItems.end() ? BoosterType::Lightning : item->type;
    return item != boosterItems.end();
}

}  // namespace match3
