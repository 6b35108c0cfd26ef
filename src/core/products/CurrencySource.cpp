/*
 * Adds to a currency and reads its balance through the GameController. The amount isn't kept here,
 * so sources of the same type share it.
 */
#include "core/products/CurrencySource.h"

#include "core/game/GameController.h"

namespace core {

FIELDS(CurrencySource, m_CurrencyType)

void CurrencySource::DoAction(int count) {
    GameController::Instance()->AddCurrency(count, m_CurrencyType);
}

int CurrencySource::GetProductBalance() const {
    return GameController::Instance()->GetCurrency(m_CurrencyType);
}

}  // namespace core
