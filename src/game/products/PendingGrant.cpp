#include "game/products/PendingGrant.h"

#include <utility>

#include "game/GameSteps.h"
#include "game/products/Present.h"
#include "game/products/SingleSource.h"

namespace game {

std::shared_ptr<PendingGrant> PendingGrant::Add(const Product& product, int productActionId) {
    auto grant = std::make_shared<PendingGrant>();
    grant->product = std::make_unique<Product>(Present::Of(product));
    if (const BaseProductsPack* pack = product.ParentProductsPack()) {
        grant->from.SetKey(pack->Key());
        grant->from.SetSourceId(pack->SourceId());
        grant->from.SetSourceTypeId(pack->SourceTypeId());
        grant->product->SetParentProductsPack(&grant->from);
    }
    grant->productActionId = productActionId;
    pending.push_back(grant);
    if (dynamic_cast<const SingleSource*>(grant->product->Source())) {
        grant->Settle();  // so that the next present knows of it
    }
    return grant;
}

void PendingGrant::Settle() {
    if (std::unique_ptr<Product> given = std::exchange(product, nullptr)) {
        std::erase_if(pending, [this](const auto& one) { return one.get() == this; });
        given->Use();
        given->Track(productActionId);
    }
}

// Giving something may save, which comes here again. What can't be given any more, as a currency
// of an event that is over, is lost alone.
void PendingGrant::SettleAll() {
    for (const auto& grant : std::vector(pending)) {
        engine::Try("A reward on its way can't be given", [&grant] { grant->Settle(); });
    }
}

static const ResetStep settleRewards(GameReset::SettleRewards, [](Start) {
    PendingGrant::SettleAll();  // they belong to the save that goes
});

}  // namespace game
