#include "game/products/CurrencySource.h"

#include "game/GameController.h"

namespace game {

FIELDS(CurrencySource, m_CurrencyType)

void CurrencySource::DoAction(int count) {
    GameController::Instance()->AddCurrency(count, m_CurrencyType);
}

int CurrencySource::GetProductBalance() const {
    return GameController::Instance()->GetCurrency(m_CurrencyType);
}

}  // namespace game
