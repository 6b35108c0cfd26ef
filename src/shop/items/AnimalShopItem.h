#pragma once

#include "shop/items/ShopItem.h"

namespace shop {

// An animal that moves into the park. Its key is its name there.
class AnimalShopItem : public ShopItem {
    REFLECTED(ShopItem)
    AnimalShopItem() { cutsceneObject = "shop-animal"; }

    engine::PictureName icon;

    engine::PictureName Icon() const override { return icon; }
    std::string Whose() const override { return key; }
};

}  // namespace shop
