/*
 * Passes the questions of a price in one currency on to the Purse, which holds the balance.
 */
#include "game/settings/CurrencyPriceItem.h"

#include "game/Purse.h"

namespace game {

FIELDS(CurrencyPriceItem, _price)

int CurrencyPriceItem::Balance() const {
    return Purse::Instance()->GetCurrency(_price.currencyType);
}

bool CurrencyPriceItem::CanSubstract() const {
    return Purse::Instance()->HasCurrencyAmount(_price.value, _price.currencyType);
}

void CurrencyPriceItem::Substract() {
    // Nothing is compared here, so CanSubstract() has to be asked first.
    Purse::Instance()->SubstractCurrency(_price.value, _price.currencyType);
}

}  // namespace game
