#pragma once

#include "story/graph/IActionOwner.h"

namespace shop {

class ShopItem;

// On its behalf the scene of a purchase plays: nodes that name no building, animal or look of their
// own mean those of the item. So one scene does for all looks.
class Purchase : public story::IActionOwner {
public:
    explicit Purchase(ShopItem& item) : item(item) {}

    std::string Name() const override;
    bool TryRenameCharacterName(std::string& name) const override;

    ShopItem& item;
    bool isAsked = false;  // and waits for the answer
};

}  // namespace shop
