#include "shop/items/AnimalShopItem.h"

namespace shop {

FIELDS(AnimalShopItem, icon)

}  // namespace shop
