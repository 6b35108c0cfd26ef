#pragma once

#include "game/settings/PriceItem.h"

namespace game {

// So much of one soft currency.
class CurrencyPriceItem : public PriceItem {
    REFLECTED(PriceItem)

    CurrencyPriceItem(game::Price price = {}) : _price(price) {}

    game::Price Price() const override { return _price; }
    std::string Icon() const override { return _price.GetIcon(); }

    int Balance() const override;
    bool CanSubstract() const override;
    void Substract() override;

private:
    game::Price _price;
};

}  // namespace game
