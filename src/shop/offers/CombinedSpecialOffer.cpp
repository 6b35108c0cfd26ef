/*
 * An offer made of packs that are sold one by one, with a gift of its own once it is sold out.
 * InitByJSON builds the packs, and the state of the offer is worked out from theirs whenever it is
 * asked for. Use is called after a pack was bought and gives the gift when the conditions are met.
 */
#include "shop/offers/CombinedSpecialOffer.h"

#include <algorithm>
#include <stdexcept>

#include "game/purchases/IAPHistory.h"
#include "game/save/StorageController.h"
#include "shop/offers/BankReports.h"
#include "shop/offers/SpecialOffersController.h"
#include "shop/purchases/IapController.h"
#include "shop/purchases/UIThanksForPurchasePopup.h"
#include "ui/windows/UIMainController.h"

namespace shop {

void CombinedSpecialOffer::InitByJSON(const engine::Json& json) {
    SpecialOffer::InitByJSON(json);
    // Starts again from 0 after the base class, so that the packs alone decide: with 20, 50 and 30
    // the offer shows 50.
    percent = 0;
    for (const engine::Json& pack : json["group"].GetItems()) {
        // The size before adding is the place of the new pack, counted from 0. The pack also gets
        // this offer as its parent.
        const int index = static_cast<int>(miniPacks.size());
        miniPacks.push_back(SpecialOfferMiniPack::CreateSpecialOfferByJSON(pack, *this, index));
        percent = std::max(percent, miniPacks.back()->Percent());
    }
    // Without packs, all_of in IsSoldOut would be true at once.
    if (miniPacks.empty()) {
        throw std::invalid_argument("a group without packs");
    }
    segments = SpecialOffersController::ReadSegments(json);
    _checkAny = json["checkAny"].Bool();
}

std::vector<ISpecialOffer*> CombinedSpecialOffer::Packs() const {
    // Plain pointers in the order of the packs; miniPacks remains the owner.
    std::vector<ISpecialOffer*> all;
    for (const auto& pack : miniPacks) {
        all.push_back(pack.get());
    }
    return all;
}

bool CombinedSpecialOffer::IsAvailableOnLocation(SpecialOfferLocation where) {
    return SpecialOffer::IsAvailableOnLocation(where) &&
           IapController::Instance()->IsInitialized() &&
           std::ranges::all_of(miniPacks, [](const auto& pack) { return pack->IsInitialized(); }) &&
           !IsSoldOut() && SpecialOffersController::Instance()->IsInAnySegment(segments);
}

bool CombinedSpecialOffer::IsSoldOut() const {
    // With b sold out of a, b and c, the offer is sold out if _checkAny is set, and otherwise
    // waits for a and c.
    auto isSold = [](const auto& pack) { return pack->IsSoldOut(); };
    return _checkAny ? std::ranges::any_of(miniPacks, isSold)
                     : std::ranges::all_of(miniPacks, isSold);
}

// Once in each version, also when the last pack came only after a restart.
void CombinedSpecialOffer::Use() {
    const std::string bonus = Id() + "_bonus";
    game::IAPHistory& history = game::IAPHistory::Saved();
    if (!IsSoldOut() || ProductsPack().Products().empty() ||
        history.IsOfferViewed(bonus, OfferVersion)) {
        return;
    }
    // Noted before the gift is given, so a repeated call turns back above. The save that follows
    // holds both the note and the gift.
    history.AddOfferView(bonus, OfferVersion);
    ProductsPack().Use();
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    if (auto* thanks = ui::Window<UIThanksForPurchasePopup>()) {
        thanks->ShowTransactionResult(ProductsPack());
    }
    BankReports::Given(ProductsPack(), *this, 0);
}

}  // namespace shop
