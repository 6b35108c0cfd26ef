/*
 * Answers what a price item asks by handing its currency and value to the one GameController; the
 * item keeps no balance itself.
 */
#include "core/settings/CurrencyPriceItem.h"

#include "core/game/GameController.h"

namespace core {

FIELDS(CurrencyPriceItem, _price)

int CurrencyPriceItem::Balance() const {
    return GameController::Instance()->GetCurrency(_price.currencyType);
}

bool CurrencyPriceItem::CanSubstract() const {
    return GameController::Instance()->HasCurrencyAmount(_price.value, _price.currencyType);
}

// Checks nothing itself, so ask CanSubstract() first.
void CurrencyPriceItem::Substract() {
    GameController::Instance()->SubstractCurrency(_price.value, _price.currencyType);
}

}  // namespace core
