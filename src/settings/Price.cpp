/*
 * Registers a price's fields and finds its currency's picture, or an empty name without currency
 * settings.
 */
#include "settings/Price.h"

#include "core/util/Settings.h"
#include "settings/CurrencySettings.h"

namespace settings {

FIELDS(Price, currencyType, value)

std::string Price::GetIcon() const {
    const auto* settings = core::Settings::Find<CurrencySettings>();
    return settings ? settings->FindSprite(currencyType) : "";
}

}  // namespace settings
