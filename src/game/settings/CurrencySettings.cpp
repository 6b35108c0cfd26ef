/*
 * Looks up the picture, start value and effect of each currency. After reading, the available and
 * the additional currencies are joined into `currencys`, which Find() searches and ReplaceItem()
 * changes. HasItem() alone looks at the available ones as they were read.
 */
#include "game/settings/CurrencySettings.h"

#include <algorithm>

#include "engine/base/Log.h"

namespace game {

NAMES(SoftCurrencyType, Stars, Coins, Materials, Food, Rating, RaccoonHelper, MonkeyHelper,
      HedgehogHelper, Hallowen, NewYear2017, VelmBirthday, Halloween2019, Event, EventHidden,
      SeamlessAnimal, DiceTickets)
FIELDS(CurrencySettings::CurrencySettingsItem, type, sprite, startValue, effect)
FIELDS(CurrencySettings, availableCurrency, additionalCurrency)

void CurrencySettings::WhenRead() {
    // Assigning first drops what an earlier read left. The available ones stand in front, so they
    // win in Find() over an additional one of the same type.
    currencys = availableCurrency;
    currencys.insert(currencys.end(), additionalCurrency.begin(), additionalCurrency.end());
}

bool CurrencySettings::HasItem(SoftCurrencyType type) const {
    // An additional currency gives false here although Find() knows it.
    return std::ranges::find(availableCurrency, type, &CurrencySettingsItem::type) !=
           availableCurrency.end();
}

const CurrencySettings::CurrencySettingsItem* CurrencySettings::Find(SoftCurrencyType type) const {
    auto item = std::ranges::find(currencys, type, &CurrencySettingsItem::type);
    if (item == currencys.end()) {
        // The error is logged here, so FindSprite() and FindEffect() just return an empty result.
        engine::Log::Error("[CurrencySettings] Type {0} item is null", type);
        return nullptr;
    }
    return &*item;
}

std::string CurrencySettings::FindSprite(SoftCurrencyType type) const {
    const CurrencySettingsItem* item = Find(type);
    return item ? item->sprite : "";
}

const engine::Template* CurrencySettings::FindEffect(SoftCurrencyType type) const {
    const CurrencySettingsItem* item = Find(type);
    return item ? item->effect.Get() : nullptr;
}

void CurrencySettings::ReplaceItem(const CurrencySettingsItem& item) {
    auto there = std::ranges::find(currencys, item.type, &CurrencySettingsItem::type);
    if (there == currencys.end()) {
        currencys.push_back(item);
        return;
    }
    // Only what the new item really sets is taken over. An item with a sprite, no effect and a
    // startValue of -1 changes the picture alone; a startValue of 0 is a real value and does
    // replace the old one.
    if (!item.sprite.empty()) {
        there->sprite = item.sprite;
    }
    if (item.effect) {
        there->effect = item.effect;
    }
    if (item.startValue >= 0) {
        there->startValue = item.startValue;
    }
}

}  // namespace game
