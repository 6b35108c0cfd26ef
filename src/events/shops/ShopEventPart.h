#pragma once

#include <memory>
#include <vector>

#include "events/parts/AdditionalCurrencyTaskLogic.h"
#include "events/shops/ShopEventElement.h"

namespace events {

// What an event sells, each thing once. The park knows what the player has of it, wherever he had
// it from.
//
//     - ShopEventPart
//       elements
//         - ShopEventElement key gate-3, buildingName gate, skinName 3
//           prices
//             - Halloween2019 40
class ShopEventPart : public EventPart, public IAdditionalCurrencyTaskLogic {
    REFLECTED(EventPart)

    std::vector<std::unique_ptr<ShopEventElement>> elements;

    int Progress() const;  // what the things that the player has cost
    int TotalCost() const;
    int TotalBoughtProducts() const;
    bool IsCompleted() const override;
    int CountAffordable() const;
    bool CanBuy() const { return CountAffordable() > 0; }
    std::vector<shop::ShopItem*> Items() const;  // as they are now

    void OnInit() override;
    void UpdateEvent() override { Refresh(); }
    std::string Badge() const override;

private:
    void Refresh() const;
    void OnBuy(shop::ShopItem& item);
};

}  // namespace events
