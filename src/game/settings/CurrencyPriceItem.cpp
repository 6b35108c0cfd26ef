#include "game/settings/CurrencyPriceItem.h"

#include "game/GameController.h"

namespace game {

FIELDS(CurrencyPriceItem, _price)

int CurrencyPriceItem::Balance() const {
    return GameController::Instance()->GetCurrency(_price.currencyType);
}

bool CurrencyPriceItem::CanSubstract() const {
    return GameController::Instance()->HasCurrencyAmount(_price.value, _price.currencyType);
}

void CurrencyPriceItem::Substract() {
    GameController::Instance()->SubstractCurrency(_price.value, _price.currencyType);
}

}  // namespace game
