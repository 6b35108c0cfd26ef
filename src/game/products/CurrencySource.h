#pragma once

#include "game/products/ShownSource.h"
#include "game/settings/SoftCurrencyType.h"

namespace game {

// Coins, stars, food: one soft currency.
class CurrencySource : public ShownSource {
    REFLECTED(ShownSource)

    SoftCurrencyType CurrencyType() const { return m_CurrencyType; }

    void DoAction(int count) override;
    int GetProductBalance() const override;

private:
    SoftCurrencyType m_CurrencyType = SoftCurrencyType::Stars;
};

}  // namespace game
