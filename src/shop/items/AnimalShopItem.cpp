#include "shop/items/ShopItem.h"

namespace shop {

// An animal that moves into the park.
class AnimalShopItem : public ShopItem {
    REFLECTED(ShopItem)
    AnimalShopItem() { cutsceneObject = "shop-animal"; }

    std::string characterName;
    engine::PictureName icon;

    engine::PictureName Icon() const override { return icon; }
    std::string Whose() const override { return characterName; }
};

FIELDS(AnimalShopItem, characterName, icon)

}  // namespace shop
