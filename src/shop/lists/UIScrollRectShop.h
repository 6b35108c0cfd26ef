#pragma once

#include "shop/lists/UIShopItemContainer.h"
#include "ui/toolkit/UIPool.h"
#include "ui/toolkit/UIScrollRect.h"

namespace shop {

// A shelf of the shop, a page at a time, with a dot for each page.
class UIScrollRectShop : public ui::UIScrollRect {
    REFLECTED(ui::UIScrollRect)

    int pageSize = 4;  // cards
    engine::Ref<UIShopItemContainer> container;
    engine::Ref<ui::UIScrollRectPageDot> templateDot;  // lies where all dots do

    void Init() override;
    void CreateContainers(const std::vector<ShopItem*>& items);

private:
    int pagesOfItems = 0;
};

}  // namespace shop
