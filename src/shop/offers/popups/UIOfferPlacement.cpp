#include "shop/offers/SpecialOffersController.h"
#include "shop/offers/popups/UIBaseSpecialOfferPopup.h"
#include "shop/purchases/IapController.h"

namespace shop {

// A place for an offer beside what a window shows. Offers that lie there need `_preventQueue`:
//
//     offer: at right -52 0, size 376 416
//       + UIOfferPlacement location OutOfMoves, window OutOfMoves
class UIOfferPlacement : public engine::Component {
    REFLECTED(engine::Component)

    SpecialOfferLocation location = SpecialOfferLocation::None;
    engine::Ref<ui::UIBaseWindow> window;

    void WhenCreated() override {
        window->OnWindowOpen.Add(this, &UIOfferPlacement::OnOpen);
        window->OnWindowClosed.Add(this, &UIOfferPlacement::OnClose);
    }

private:
    void OnOpen();
    void OnClose();

    engine::Ref<UIBaseSpecialOfferPopup> offerPopup;
};

FIELDS(UIOfferPlacement, location, window)

// Without an offer it takes no room from what else lies beside the window.
void UIOfferPlacement::OnOpen() {
    auto* offers = SpecialOffersController::Instance();
    const bool canSell = offers && IapController::Instance()->TryInitializePaymentSystem();
    SpecialOffer* offer = canSell ? offers->GetOfferWithHighestPriority(location) : nullptr;
    Object().SetActive(offer);
    if (offer) {
        SpecialOfferSO& look = *SpecialOfferSO::Find(offer->AssetName);
        offerPopup = look.GetSpecialOfferPopup(*offer);
        if (offerPopup) {
            offerPopup->OpenInside(*window, Object(), 0);
            look.ShowPopup(*offer);
        }
    }
}

void UIOfferPlacement::OnClose() {
    if (offerPopup) {
        offerPopup->ClosePopupAccepted();
        offerPopup = nullptr;
    }
}

}  // namespace shop
