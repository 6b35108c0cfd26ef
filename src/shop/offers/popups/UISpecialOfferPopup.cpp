#include "shop/offers/popups/UISpecialOfferPopup.h"

#include "ui/toolkit/IfThere.h"

namespace shop {

FIELDS(UISpecialOfferPopup, _buttonTextElement, _percentTextElement2, _rewardElementsPlacement,
       _rewardsLayourGroup, _usePlusPrefab)

void UISpecialOfferPopup::Show(ISpecialOffer& offer) {
    UIBaseSpecialOfferPopup::Show(offer);
    ui::SetTextIfThere(_buttonTextElement, Look().GetLocalizedButtonText());
    ui::SetTextIfThere(_percentTextElement2, Look().GetLocalizedPercentText());
    if (_rewardElementsPlacement) {
        OfferRewards::Place(offer.ProductsPack(), Look(), *_rewardElementsPlacement);
    }
    if (_rewardsLayourGroup) {
        OfferRewards::Line(
            offer.ProductsPack(), Look(), *_rewardsLayourGroup,
            _usePlusPrefab ? OfferRewards::Between::Plus : OfferRewards::Between::Nothing);
    }
}

}  // namespace shop
