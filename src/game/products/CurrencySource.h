#pragma once

#include "core/types/SoftCurrencyType.h"
#include "game/products/ShownSource.h"

namespace game {

// Coins, stars, food: one soft currency.
class CurrencySource : public ShownSource {
    REFLECTED(ShownSource)

    core::SoftCurrencyType CurrencyType() const { return m_CurrencyType; }

    void DoAction(int count) override;
    int GetProductBalance() const override;

private:
    core::SoftCurrencyType m_CurrencyType = core::SoftCurrencyType::Stars;
};

}  // namespace game
