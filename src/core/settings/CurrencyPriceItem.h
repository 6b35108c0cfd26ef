#pragma once

#include "core/settings/PriceItem.h"

namespace core {

// So much of one soft currency.
class CurrencyPriceItem : public PriceItem {
    REFLECTED(PriceItem)

    CurrencyPriceItem(core::Price price = {}) : _price(price) {}

    core::Price Price() const override { return _price; }
    std::string Icon() const override { return _price.GetIcon(); }

    // Awaits GameController: Balance() is its GetCurrency(), CanSubstract() its
    // HasCurrencyAmount(), Substract() its SubstractCurrency(). Until then nobody can pay.
    bool CanSubstract() const override { return false; }

private:
    core::Price _price;
};

}  // namespace core
