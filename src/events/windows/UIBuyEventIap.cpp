#include "events/windows/UIBuyEventIap.h"

#include "account/ConnectionUtility.h"
#include "events/CompositeEventItem.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "shop/purchases/IapController.h"
#include "ui/toolkit/IfThere.h"

namespace events {

using shop::IAPProduct;
using shop::TXN_RESULT;

FIELDS(UIBuyEventIap, eventWindow, buttonRotate, priceText)
METHODS(UIBuyEventIap, OnBuyClick, ShowContents)

void UIBuyEventIap::WhenCreated() {
    if (!eventWindow) {
        eventWindow = Object().FindAbove<UIEventWindow>();
    }
}

BuyIapEventPart* UIBuyEventIap::IapPart() const {
    CompositeEventItem* event = eventWindow ? eventWindow->Item() : nullptr;
    return event ? event->GetPart<BuyIapEventPart>() : nullptr;
}

// The window may show another time of its event than when it was last open.
void UIBuyEventIap::WhenEnabled() {
    if (BuyIapEventPart* part = IapPart()) {
        part->OnBuyIap.RemoveAll(this);
        part->OnBuyIap.Add(this, &UIBuyEventIap::OnBuyIap);
    }
    buttonRotate->interactable = true;
    Refresh();
}

void UIBuyEventIap::Refresh() {
    const BuyIapEventPart* part = IapPart();
    const IAPProduct* product = part ? part->GetIapProduct(Number()) : nullptr;
    if (product && priceText) {
        priceText->SetText(product->GetPriceText());
    }
}

void UIBuyEventIap::OnBuyClick() {
    if (BuyIapEventPart* part = IapPart()) {
        buttonRotate->interactable = false;
        part->BuyIapProduct(Number());
    }
}

void UIBuyEventIap::OnBuyIap(IAPProduct*, TXN_RESULT result) {
    if (result != TXN_RESULT::Pending) {
        buttonRotate->interactable = true;
    }
}

void UIBuyEventIap::ShowContents() {
    const BuyIapEventPart* part = IapPart();
    if (const IAPProduct* product = part ? part->GetIapProduct(Number()) : nullptr) {
        rewards::UIRewardTooltipPopup::Show(product->ProductsPack.get(), buttonRotate->Object());
    }
}

// --- what can be had once

// `buttonObject` is gone once the player has it. It lies below this one, which stays.
class UIBuyEventOfferIap : public UIBuyEventIap {
    REFLECTED(UIBuyEventIap)

    engine::Ref<engine::SceneObject> buttonObject;
    engine::Event<> OnSuccessBuy;

    void OnBuyClick() override {
        if (account::ConnectionUtility::IsConnected() &&
            shop::IapController::Instance()->TryInitializePaymentSystem()) {
            UIBuyEventIap::OnBuyClick();
        } else {
            account::ConnectionUtility::TellOffline();
        }
    }

protected:
    void Refresh() override {
        const BuyIapEventPart* part = IapPart();
        const bool isSold = part && part->GetIapProduct(Number()) && !part->IsSoldOut(Number());
        if (isSold) {
            UIBuyEventIap::Refresh();
        }
        ui::SetActiveIfThere(buttonObject, isSold);
    }

    void OnBuyIap(IAPProduct* product, TXN_RESULT result) override {
        UIBuyEventIap::OnBuyIap(product, result);
        Refresh();
        if (result == TXN_RESULT::Authorized) {
            OnSuccessBuy();
        }
    }
};

FIELDS(UIBuyEventOfferIap, buttonObject, OnSuccessBuy)

// One of several, by its number.
class UIBuySeveralEventIap : public UIBuyEventOfferIap {
    REFLECTED(UIBuyEventOfferIap)

    int iapNumber = 0;

protected:
    int Number() const override { return iapNumber; }
};

FIELDS(UIBuySeveralEventIap, iapNumber)

// For what can be had again and again: with HideButtonIfResultSuccess, once in each visit.
class UIBuyEventOfferIapHideButton : public UIBuyEventOfferIap {
    REFLECTED(UIBuyEventOfferIap)

    bool HideButtonIfResultSuccess = false;

protected:
    void OnBuyIap(IAPProduct* product, TXN_RESULT result) override {
        UIBuyEventOfferIap::OnBuyIap(product, result);
        if (result == TXN_RESULT::Authorized && HideButtonIfResultSuccess && buttonObject) {
            buttonObject->SetActive(false);
        }
    }
};

FIELDS(UIBuyEventOfferIapHideButton, HideButtonIfResultSuccess)

}  // namespace events
