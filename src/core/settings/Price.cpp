/*
 * Registers a price's fields and looks its icon up in the currency settings; without settings the
 * icon is empty.
 */
#include "core/settings/Price.h"

#include "core/settings/ResourceManager.h"

namespace core {

FIELDS(Price, currencyType, value)

std::string Price::GetIcon() const {
    const CurrencySettings* settings = ResourceManager::GetCurrencySettings();
    return settings ? settings->FindSprite(currencyType) : "";
}

}  // namespace core
