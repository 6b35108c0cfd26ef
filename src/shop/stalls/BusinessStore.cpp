/*
 * Keeps one card for each stall that the player can see. UpdateStore() first destroys cards whose
 * stall is gone, then adds those that are lacking, and last refreshes them, which needs every card
 * to have its stall. OpenStore() does the same and also clears the badges.
 */
#include "shop/stalls/BusinessStore.h"

#include "core/util/InstantiateExtension.h"
#include "park/stalls/BuildManager.h"

namespace shop {

using park::BuildManager;
using park::BusinessItem;

FIELDS(BusinessStore, id, root, FIELD_AS(cardTemplate, "template"))

bool BusinessStore::IsAvailable() const {
    BuildManager* manager = BuildManager::Instance();
    return manager && manager->IsAvailable();
}

void BusinessStore::OpenTab() {
    Object().SetActive(true);
    OpenStore();
}

void BusinessStore::OpenStore() {
    UpdateStore();
    // Comes after the update, so the badges of new cards are cleared too. UpdateTab() doesn't come
    // through here and leaves them.
    for (UIBusinessItem* card : items) {
        card->Origin()->ForgetBadge();
    }
}

// Presents get a card when the player has them. With another save all stalls are others.
void BusinessStore::UpdateStore() {
    BuildManager* manager = BuildManager::Instance();
    if (!manager) {
        return;  // no game has started
    }
    for (UIBusinessItem* card : items) {
        if (!card->Origin()) {
            card->Object().Destroy();
        }
    }
    for (auto& item : manager->items) {
        // The search by id keeps a stall from getting a second card when the page is updated
        // again.
        if (item->CurrentState != BusinessItem::State::Gift && !GetItemById(item->id)) {
            UIBusinessItem& card = core::InstantiateExtension::InstantiateClone(
                *cardTemplate, *root, core::Sibling::SetAsLastSibling, core::CopyIs::On);
            card.SetOrigin(item.get());
            items.push_back(&card);
        }
    }
    for (UIBusinessItem* card : items) {
        card->UpdateInfo();
    }
}

UIBusinessItem* BusinessStore::GetItemById(std::string_view id) const {
    for (UIBusinessItem* card : items) {
        // A card can outlive its stall, so its origin is tested before the id is read.
        if (card->Origin() && card->Origin()->id == id) {
            return card;
        }
    }
    return nullptr;
}

}  // namespace shop
