#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "events/parts/BuyIapEventPart.h"
#include "events/windows/UIEventWindow.h"

namespace events {

// The price of what an event sells for money. It rests while the player pays.
class UIBuyEventIap : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIEventWindow> eventWindow;  // unless told, that around it
    engine::Ref<engine::Button> buttonRotate;
    engine::Ref<engine::Label> priceText;

    virtual void OnBuyClick();
    void ShowContents();  // in a tooltip, before it is bought

    void WhenCreated() override;
    void WhenEnabled() override;

protected:
    BuyIapEventPart* IapPart() const;  // null when the event sells nothing
    virtual int Number() const { return 0; }
    virtual void Refresh();
    virtual void OnBuyIap(shop::IAPProduct* product, shop::TXN_RESULT result);
};

}  // namespace events
