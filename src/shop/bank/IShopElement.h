#pragma once

namespace shop {

// Something that the bank lists and may put in another order.
class IShopElement {
public:
    virtual ~IShopElement() = default;
    virtual int Amount() const = 0;   // of coins
    virtual bool IsPack() const = 0;  // of an offer, not coins alone
};

}  // namespace shop
