/*
 * Answers for a shop item while its scene plays: its key serves as the name, and any character
 * name is replaced by the item's Whose().
 */
#include "shop/items/Purchase.h"

#include "shop/items/ShopItem.h"

namespace shop {

std::string Purchase::Name() const {
    return item.key;
}

bool Purchase::TryRenameCharacterName(std::string& name) const {
    name = item.Whose();
    return true;
}

}  // namespace shop
