/*
 * Keeps two views of the currencies. The lists read from the asset stay as they are, while
 * currencys is a working copy that joins both and that ReplaceItem changes during the game.
 * Lookups of sprites, effects and counters use the copy; HasItem asks only the list that every
 * player starts with.
 */
#include "settings/CurrencySettings.h"

#include <algorithm>

#include "engine/base/FindIn.h"
#include "engine/base/Log.h"

namespace settings {

FIELDS(CurrencySettings::CurrencySettingsItem, type, sprite, startValue, effect)
FIELDS(CurrencySettings, availableCurrency, additionalCurrency)

constexpr auto FirstOfEvents = core::SoftCurrencyType::Hallowen;

// Builds the copy anew, so reading the asset again drops what ReplaceItem did.
void CurrencySettings::WhenRead() {
    currencys = availableCurrency;
    currencys.insert(currencys.end(), additionalCurrency.begin(), additionalCurrency.end());
}

bool CurrencySettings::HasItem(core::SoftCurrencyType type) const {
    return engine::FindIn(availableCurrency, type, &CurrencySettingsItem::type) != nullptr;
}

bool CurrencySettings::HasCounter(core::SoftCurrencyType type) const {
    const auto* item = engine::FindIn(currencys, type, &CurrencySettingsItem::type);
    // Relies on the order of the enum: everything from FirstOfEvents on belongs to events. A new
    // permanent currency must stand before it, or it gets no counter outside an event.
    const bool isThere = type < FirstOfEvents || ofRunningEvents.contains(type);
    // A currency without any item passes; only an item with an empty sprite hides the counter.
    return isThere && (!item || !item->sprite.empty());
}

const CurrencySettings::CurrencySettingsItem* CurrencySettings::Find(
    core::SoftCurrencyType type) const {
    const auto* item = engine::FindIn(currencys, type, &CurrencySettingsItem::type);
    if (!item) {
        engine::Log::Error("[CurrencySettings] Type {0} item is null", type);
    }
    return item;
}

std::string CurrencySettings::FindSprite(core::SoftCurrencyType type) const {
    const CurrencySettingsItem* item = Find(type);
    return item ? item->sprite : "";
}

const engine::Template* CurrencySettings::FindEffect(core::SoftCurrencyType type) const {
    const CurrencySettingsItem* item = Find(type);
    return item ? item->effect.Get() : nullptr;
}

void CurrencySettings::ReplaceItem(const CurrencySettingsItem& item) {
    auto* there = engine::FindIn(currencys, item.type, &CurrencySettingsItem::type);
    if (!there) {
        // May move the items in memory, so pointers and iterators into Currencys() must not be
        // kept across this call.
        currencys.push_back(item);
        return;
    }
    if (!item.sprite.empty()) {
        there->sprite = item.sprite;
    }
    if (item.effect) {
        there->effect = item.effect;
    }
    // 0 is a real value: over a start value of 50, an item with 0 sets 0, and one with -1 leaves
    // 50.
    if (item.startValue >= 0) {
        there->startValue = item.startValue;
    }
}

}  // namespace settings
