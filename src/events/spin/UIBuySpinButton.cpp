#include "account/ConnectionUtility.h"
#include "events/spin/UISpinEventPopup.h"
#include "events/windows/UIBuyEventIap.h"
#include "shop/purchases/IapController.h"

namespace events {

using shop::TXN_RESULT;

// Turns the wheel. Where turns are sold it sells one first.
class UIBuySpinButton : public UIBuyEventIap {
    REFLECTED(UIBuyEventIap)

    core::KeySheetPair readyText;

    void OnBuyClick() override {
        if (!IsSold()) {
            Wheel()->CheckTimeAndStartSpin();
        } else if (IsReady()) {
            Wheel()->StartSpin();
        } else if (account::ConnectionUtility::IsConnected() &&
                   shop::IapController::Instance()->TryInitializePaymentSystem()) {
            UIBuyEventIap::OnBuyClick();
        } else {
            account::ConnectionUtility::TellOffline();
        }
    }

protected:
    void Refresh() override {
        if (!IsSold() || IsReady()) {
            priceText->SetText(readyText.ToString());
        } else {
            UIBuyEventIap::Refresh();
        }
    }
    void OnBuyIap(shop::IAPProduct* product, TXN_RESULT result) override {
        UIBuyEventIap::OnBuyIap(product, result);
        Refresh();
        if (result == TXN_RESULT::Authorized && IsReady() && Wheel()->IsWindowVisible()) {
            Wheel()->StartSpin();
        }
    }

private:
    UISpinEventPopup* Wheel() const { return dynamic_cast<UISpinEventPopup*>(eventWindow.Get()); }
    SpinEventItem* Event() const { return Wheel() ? Wheel()->SpinEvent() : nullptr; }
    bool IsSold() const { return dynamic_cast<PaidSpinEventItem*>(Event()) != nullptr; }
    bool IsReady() const { return Event() && Event()->Progress == SpinEventItem::State::Ready; }
};

FIELDS(UIBuySpinButton, readyText)

}  // namespace events
