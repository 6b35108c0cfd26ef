#include "settings/Price.h"

#include "settings/ResourceManager.h"

namespace settings {

FIELDS(Price, currencyType, value)

std::string Price::GetIcon() const {
    const CurrencySettings* settings = ResourceManager::GetCurrencySettings();
    return settings ? settings->FindSprite(currencyType) : "";
}

}  // namespace settings
