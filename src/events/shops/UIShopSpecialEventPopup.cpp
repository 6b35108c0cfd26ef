/*
 * Fills the shop window with cards from the event's ShopEventPart at each opening, and shows or
 * hides the hint to further cards as the list is scrolled.
 */
#include "events/shops/UIShopSpecialEventPopup.h"

#include "events/CompositeEventItem.h"
#include "events/shops/ShopEventPart.h"

namespace events {

FIELDS(UIShopSpecialEventPopup, itemsContainer, list, next)
METHODS(UIShopSpecialEventPopup, ShowNext)

void UIShopSpecialEventPopup::OpenWindow() {
    if (const auto* sells = Item() ? Item()->GetPart<ShopEventPart>() : nullptr) {
        itemsContainer->UpdateContainer(sells->Items());
    }
    UICollectEventWindow::OpenWindow();
    if (list && next) {
        // Taken off first, so that a window opened again doesn't have the handler twice.
        list->changed.Remove(this, &UIShopSpecialEventPopup::WhenScrolled);
        list->changed.Add(this, &UIShopSpecialEventPopup::WhenScrolled);
        list->SetPosition({0, 0});
        next->SetActive(true);
    }
}

// Items() refreshes the statuses before they are compared here. The card comes from the container,
// so OpenWindow must have filled that first.
shop::UIShopItem* UIShopSpecialEventPopup::FindFirstForSale() const {
    const auto* sells = Item() ? Item()->GetPart<ShopEventPart>() : nullptr;
    for (shop::ShopItem* item : sells ? sells->Items() : std::vector<shop::ShopItem*>()) {
        if (item->status == park::Status::unlocked) {
            return itemsContainer->GetByOrigin(*item);
        }
    }
    return nullptr;
}

void UIShopSpecialEventPopup::ShowNext() {
    constexpr float Seconds = 0.4f;
    list->ScrollTo({1, 0}, Seconds).SetEase(engine::Ease::InOutQuad);
}

void UIShopSpecialEventPopup::WhenScrolled(engine::Vec2 position) {
    constexpr float NearEnd = 0.95f;
    // The list runs from 0 to 1, as ShowNext scrolls to 1. At 0.9 the hint is still there, from
    // 0.95 on it is gone.
    next->SetActive(position.x < NearEnd);
}

}  // namespace events
