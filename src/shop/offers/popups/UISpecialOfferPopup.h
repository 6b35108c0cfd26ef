#pragma once

#include "shop/offers/popups/OfferRewards.h"
#include "shop/offers/popups/UIBaseSpecialOfferPopup.h"

namespace shop {

// An offer in a window of its own. What it gives lies either at places or in a line.
class UISpecialOfferPopup : public UIBaseSpecialOfferPopup {
    REFLECTED(UIBaseSpecialOfferPopup)

    engine::Ref<engine::Label> _buttonTextElement;
    engine::Ref<engine::Label> _percentTextElement2;
    engine::Ref<ui::UIElementPlacement> _rewardElementsPlacement;
    engine::Ref<engine::SceneObject> _rewardsLayourGroup;
    bool _usePlusPrefab = true;  // between two in the line

protected:
    void Show(ISpecialOffer& offer) override;
};

}  // namespace shop
