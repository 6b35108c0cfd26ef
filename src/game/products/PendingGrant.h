#pragma once

#include <memory>
#include <vector>

#include "game/products/Product.h"
#include "game/products/ProductsPack.h"

namespace game {

// Something that the player was shown as his own but that is still on its way to where it is
// counted. It is given once: when it arrives, or before that with whatever is saved first, so the
// game may end at any moment:
//
//     auto grant = PendingGrant::Add(product, actionId);
//     flight.OnComplete([grant] { grant->Settle(); });
class PendingGrant {
public:
    static std::shared_ptr<PendingGrant> Add(const Product& product, int productActionId);

    void Settle();  // gives it and reports it, if that hasn't happened yet
    static void SettleAll();

private:
    std::unique_ptr<Product> product;  // a copy: its pack may be gone by then. Null: it was given
    ProductsPack from;                 // what statistics want to know of that one
    int productActionId = 0;

    static inline std::vector<std::shared_ptr<PendingGrant>> pending;
};

}  // namespace game
