#pragma once

#include "engine/canvas/Label.h"
#include "shop/Bank.h"
#include "shop/offers/SpecialOffer.h"
#include "ui/toolkit/UIObject.h"

namespace shop {

// The icon of an offer on the park's screen. A tap shows the offer.
class UISaleNotificationElement : public ui::UIObject<SpecialOffer> {
    REFLECTED(ui::UIObject<SpecialOffer>)

    engine::Ref<engine::Label> _percentTextElement;
    PurchaseSource source;  // when it leads to the bank

    void OnOriginSet() override;
    void OnIconClick();
};

// ... and the time that is left.
class UISaleNotificationWithTimeElement : public UISaleNotificationElement {
    REFLECTED(UISaleNotificationElement)

    engine::Ref<engine::Label> _timerTextElement;

    void WhenCreated() override;
    void OnOriginSet() override;
    virtual void UpdateTimerText();
};

// The icon of an offer of several packs: a mark while one of them is a present, then how much the
// others save.
class UISaleNotificationWithFreeElement : public UISaleNotificationWithTimeElement {
    REFLECTED(UISaleNotificationWithTimeElement)

    engine::Ref<engine::SceneObject> _freeElement;
    engine::Ref<engine::SceneObject> _percentElement;
    std::string percentFormat = "{0}%";

    void UpdateTimerText() override;
};

}  // namespace shop
