#include "shop/offers/popups/UISpecialPack.h"

#include "shop/offers/popups/OfferRewards.h"
#include "ui/toolkit/IfThere.h"

namespace shop {

FIELDS(UISpecialPack, _coinsTextElement, _layout, _banner, additionalImages)

void UISpecialPack::CalculateLayout() {
    if (_layout) {
        _layout->CalculateLayout();
    }
}

int UISpecialPack::Amount() const {
    ISpecialOffer* offer = Offer();
    return offer ? CoinsOf(*offer) : 0;
}

void UISpecialPack::Show(ISpecialOffer& offer) {
    UIBaseSpecialOfferPopup::Show(offer);
    const auto& pictures = Look().additionalImages;
    for (std::size_t i = 0; i < std::min(pictures.size(), additionalImages.size()); ++i) {
        additionalImages[i]->picture = pictures[i];
    }
    if (_layout) {
        OfferRewards::Line(offer.ProductsPack(), Look(), _layout->Object(),
                           OfferRewards::Between::Nothing);
    }
    ui::SetTextIfThere(_coinsTextElement, Amount() > 0 ? std::to_string(Amount()) : "");
    ui::SetActiveIfThere(_banner, !Look().descriptionTextKey.empty());
}

}  // namespace shop
