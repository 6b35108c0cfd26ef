/*
 * Shows the booster offers of the bank as packs. Show() collects their products and gives them to
 * the base class, with an empty list if there is no offers controller. GetInstance() lets through
 * those with a picture, and OnOriginSet() leaves just that picture on.
 */
#include "shop/spare/UIPacksContainer.h"

#include <algorithm>

#include "shop/offers/SpecialOffersController.h"

namespace shop {

FIELDS(UIPack, icons)
FIELDS(UIPacksContainer)

bool UIPack::HasIcon(const IAPProduct& product) const {
    return std::ranges::any_of(
        icons, [&product](const auto& icon) { return icon->Name() == product.Key; });
}

void UIPack::OnOriginSet() {
    UIProductBase::OnOriginSet();
    for (engine::SceneObject* icon : icons) {
        icon->SetActive(icon->Name() == Origin()->Key);
    }
}

void UIPacksContainer::Show() {
    std::vector<IAPProduct*> sold;
    if (auto* offers = SpecialOffersController::Instance()) {
        for (ISpecialOfferProduct* offer :
             offers->GetProductsByLocation(SpecialOfferLocation::BankBoosters)) {
            sold.push_back(offer->GetIAPProduct());
        }
    }
    Show(sold);
}

UIProductBase* UIPacksContainer::GetInstance(IAPProduct& product) {
    // The template is asked, so a product without a picture is turned down before the base class
    // is called.
    const auto* pack = dynamic_cast<const UIPack*>(elementTemplate.Get());
    return pack && pack->HasIcon(product) ? UIProductsContainer::GetInstance(product) : nullptr;
}

}  // namespace shop
