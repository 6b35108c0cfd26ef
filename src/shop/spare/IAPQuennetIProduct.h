#pragma once

#include "shop/purchases/IAPProduct.h"

namespace shop {

// What an edition for China sells, in its own money.
class IAPQuennetIProduct : public IAPProduct {
public:
    using IAPProduct::IAPProduct;
    std::string GetCurrency() const override { return "元"; }
    std::string GetIsoCurrencyCode() const override { return "CNY"; }
};

}  // namespace shop
