#pragma once

#include "engine/canvas/ScrollView.h"
#include "events/windows/UICollectEventWindow.h"
#include "shop/lists/UIShopItemContainer.h"

namespace events {

// The window of a ShopEventItem: its gifts, and a card for each thing that it sells.
class UIShopSpecialEventPopup : public UICollectEventWindow {
    REFLECTED(UICollectEventWindow)

    engine::Ref<shop::UIShopItemContainer> itemsContainer;
    engine::Ref<engine::ScrollView> list;
    engine::Ref<engine::SceneObject> next;  // leads to the cards that aren't seen yet

    void ShowNext();
    shop::UIShopItem* FindFirstForSale() const;  // null when the player has it all

    void OpenWindow() override;

private:
    void WhenScrolled(engine::Vec2 position);
};

}  // namespace events
