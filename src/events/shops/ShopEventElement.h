#pragma once

#include "shop/items/BuildingShopItem.h"

namespace events {

class CompositeEventItem;

// A look that an event sells for a currency of its own. It is tried on in the park like any other,
// and whoever has it from there has it here.
class ShopEventElement : public shop::BuildingShopItem {
    REFLECTED(shop::BuildingShopItem)

    engine::Ref<CompositeEventItem> event;  // to whose window its scene leads back

    void Buy(const settings::Price& price) override;
    void Refresh() override;

protected:
    void LeadToMore(const settings::Price& price) override;

private:
    void CloseShop() const;
};

}  // namespace events
