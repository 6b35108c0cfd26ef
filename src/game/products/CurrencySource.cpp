#include "game/products/CurrencySource.h"

#include "game/Purse.h"

namespace game {

FIELDS(CurrencySource, m_CurrencyType)

void CurrencySource::DoAction(int count) {
    Purse::Instance()->AddCurrency(count, m_CurrencyType);
}

int CurrencySource::GetProductBalance() const {
    return Purse::Instance()->GetCurrency(m_CurrencyType);
}

}  // namespace game
