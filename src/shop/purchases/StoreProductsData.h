#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "game/products/RewardData.h"

namespace shop {

// Something that is sold for money.
struct IAPProductData {
    REFLECTED()
    enum class ProductType { Consumable, NonConsumable, Subscription };

    std::string productKey;
    std::string gpProductId;  // by which the stores know it
    std::string iosProductId;
    ProductType productType = ProductType::Consumable;
    std::vector<game::RewardData> rewards;
    float price = 0;  // in US dollars
};

// The bank sells those of the first file; others are sold elsewhere, as by an event.
class StoreProductsData : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* Bank = "settings:StoreProductsData";
    static constexpr const char* Additional = "settings:AdditionalStoreProductsData";

    std::vector<IAPProductData> productsData;
};

}  // namespace shop
