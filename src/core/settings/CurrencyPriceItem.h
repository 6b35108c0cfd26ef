/*
 * Declares a price item that wraps a single Price and takes its icon from it.
 */
#pragma once

#include "core/settings/PriceItem.h"

namespace core {

// So much of one soft currency.
class CurrencyPriceItem : public PriceItem {
    REFLECTED(PriceItem)

    CurrencyPriceItem(core::Price price = {}) : _price(price) {}

    // Within this class Price names the method, so the type has to be written core::Price.
    core::Price Price() const override { return _price; }
    std::string Icon() const override { return _price.GetIcon(); }

    int Balance() const override;
    bool CanSubstract() const override;
    void Substract() override;

private:
    core::Price _price;
};

}  // namespace core
