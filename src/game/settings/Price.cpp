/*
 * Finds a price's icon through the currency settings; without them the icon is empty.
 */
#include "game/settings/Price.h"

#include "game/settings/ResourceManager.h"

namespace game {

FIELDS(Price, currencyType, value)

std::string Price::GetIcon() const {
    const CurrencySettings* settings = ResourceManager::GetCurrencySettings();
    return settings ? settings->FindSprite(currencyType) : "";
}

}  // namespace game
