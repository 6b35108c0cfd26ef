/*
 * Names the fields of the products on sale, and their types, for reflection.
 */
#include "shop/purchases/StoreProductsData.h"

namespace shop {

NAMES(IAPProductData::ProductType, Consumable, NonConsumable, Subscription)
FIELDS(IAPProductData, productKey, gpProductId, iosProductId, productType, rewards, price)
FIELDS(StoreProductsData, productsData)

}  // namespace shop
