#pragma once

#include "engine/canvas/Image.h"
#include "shop/bank/IShopElement.h"
#include "shop/offers/popups/UIBaseSpecialOfferPopup.h"
#include "ui/toolkit/IWithLayout.h"
#include "ui/toolkit/UIControlledLayout.h"

namespace shop {

// An offer as a pack in the bank. The bank gives it its place and opens it.
class UISpecialPack : public UIBaseSpecialOfferPopup, public ui::IWithLayout, public IShopElement {
    REFLECTED(UIBaseSpecialOfferPopup)

    engine::Ref<engine::Label> _coinsTextElement;
    engine::Ref<ui::UIControlledLayout> _layout;  // for all that it gives beside coins
    engine::Ref<engine::SceneObject> _banner;     // for its description
    engine::Refs<engine::Image> additionalImages;

    void CalculateLayout() override;
    int Amount() const override;
    bool IsPack() const override { return true; }

protected:
    void Show(ISpecialOffer& offer) override;
};

}  // namespace shop
