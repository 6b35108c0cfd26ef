#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "shop/items/ShopItem.h"
#include "ui/toolkit/UIObject.h"
#include "ui/widgets/UIPrice.h"

namespace shop {

class UIShopItemContainer;

// What a card shows as long as its item has one status: its own price, lock or tick.
class UIShopStatus : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> icon;

    void SetStatus(const engine::PictureName& picture);
    void Disable() { Object().SetActive(false); }
};

// A card of the shop.
class UIShopItem : public ui::UIObject<ShopItem> {
    REFLECTED(ui::UIObject<ShopItem>)

    engine::Ref<UIShopItemContainer> parentContainer;
    engine::Refs<ui::UIPrice> prices;  // one for each that a card can show
    engine::Ref<UIShopStatus> lockedStatus;
    engine::Ref<UIShopStatus> unlockedStatus;
    engine::Ref<UIShopStatus> boughtStatus;
    engine::Ref<engine::Label> name;

    void OnOriginSet() override;
    void OnChoise();  // a tap: it tells more of itself

private:
    void SetPrices();
};

}  // namespace shop
