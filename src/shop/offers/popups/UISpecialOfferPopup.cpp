#include "shop/offers/popups/UISpecialOfferPopup.h"

namespace shop {

FIELDS(UISpecialOfferPopup, _buttonTextElement, _percentTextElement2, _rewardElementsPlacement,
       _rewardsLayourGroup, _usePlusPrefab)

void UISpecialOfferPopup::Show(ISpecialOffer& offer) {
    UIBaseSpecialOfferPopup::Show(offer);
    SetText(_buttonTextElement, Look().GetLocalizedButtonText());
    SetText(_percentTextElement2, Look().GetLocalizedPercentText());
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
