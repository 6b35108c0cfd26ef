#pragma once

#include <string>

namespace game {
class ProductsPack;
}  // namespace game

namespace shop {

class IAPProduct;

// What a purchase needs to know of an offer that is sold for money.
class ISpecialOfferProduct {
public:
    virtual ~ISpecialOfferProduct() = default;

    virtual std::string GetProductKey() const = 0;
    virtual std::string GetHistoryKey() const = 0;  // under which the history counts it
    virtual game::ProductsPack* GetProductsPack() = 0;
    virtual float GetUSDPrice() const = 0;
    virtual std::string GetMobileStoreKey() const = 0;
    virtual int GetOfferVersion() const = 0;
    virtual IAPProduct* GetIAPProduct() const = 0;
    virtual std::string GetPreviousProductKey() const = 0;  // whose price is crossed out
};

}  // namespace shop
