#pragma once

#include "shop/offers/CombinedSpecialOffer.h"
#include "shop/offers/popups/UISpecialOfferPopup.h"

namespace shop {

// An offer of several packs, each bought by itself. What the window itself shows as given comes on
// top of the last one.
class UICombinedSpecialOfferPopup : public UISpecialOfferPopup {
    REFLECTED(UISpecialOfferPopup)

    engine::Ref<engine::SceneObject> packsLayout;
    float openAnimationDelay = 0.2f;  // seconds from one pack to the next
    engine::Event<CombinedSpecialOffer&> progressEvent;

    using UISpecialOfferPopup::OpenWindow;
    void OpenWindow() override;

protected:
    void Show(ISpecialOffer& offer) override;
    virtual void AddEmpty(int) {}     // in place of the pack that lay there and was bought
    virtual void RemoveEmpty(int) {}  // it can be had again: in a new version, or by another player
};

}  // namespace shop
