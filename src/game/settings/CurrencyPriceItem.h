/*
 * Makes a price item out of one amount of one currency. The price and its icon come from the
 * stored value, while balance and payment are looked up when asked for.
 */
#pragma once

#include "settings/PriceItem.h"

namespace game {

// So much of one soft currency.
class CurrencyPriceItem : public settings::PriceItem {
    REFLECTED(settings::PriceItem)

    CurrencyPriceItem(settings::Price price = {}) : _price(price) {}

    settings::Price Price() const override { return _price; }
    std::string Icon() const override { return _price.GetIcon(); }

    int Balance() const override;
    bool CanSubstract() const override;
    void Substract() override;

private:
    settings::Price _price;
};

}  // namespace game
