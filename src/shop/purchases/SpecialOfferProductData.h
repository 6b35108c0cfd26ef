#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/products/ProductsPack.h"
#include "game/products/RewardData.h"
#include "shop/purchases/ISpecialOfferProduct.h"

namespace shop {

// An offer as it was when the player began to pay for it: by the time in which the store hands it
// over, the offer may be gone.
class SpecialOfferProductData : public ISpecialOfferProduct {
    REFLECTED()

    SpecialOfferProductData() = default;
    explicit SpecialOfferProductData(ISpecialOfferProduct& offer);
    explicit SpecialOfferProductData(
        const IAPProduct& product);  // that gives something else each time

    std::string GetProductKey() const override { return k; }
    std::string GetHistoryKey() const override { return hk; }
    game::ProductsPack* GetProductsPack() override;
    float GetUSDPrice() const override { return p; }
    std::string GetMobileStoreKey() const override { return pk; }
    int GetOfferVersion() const override { return v; }
    IAPProduct* GetIAPProduct() const override;
    std::string GetPreviousProductKey() const override { return pk; }

private:
    std::string k;   // the product's key
    std::string pk;  // that of the store
    std::string hk;  // that of the history
    std::vector<game::RewardData> r;
    float p = 0;  // in US dollars
    int v = 0;    // the offer's version
    std::unique_ptr<game::ProductsPack> pack;
};

}  // namespace shop
