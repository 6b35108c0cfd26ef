#include "shop/offers/popups/UICombinedSpecialOfferPopup.h"

namespace shop {

FIELDS(UICombinedSpecialOfferPopup, packsLayout, openAnimationDelay)

void UICombinedSpecialOfferPopup::OpenWindow() {
    UISpecialOfferPopup::OpenWindow();
    if (IsWindowVisible() && Offer()) {
        UpdateElements();
    }
}

// Packs appear one after the other before the player's eyes, not in a window that is still closed.
void UICombinedSpecialOfferPopup::Show(ISpecialOffer& offer) {
    UISpecialOfferPopup::Show(offer);
    auto* combined = dynamic_cast<CombinedSpecialOffer*>(&offer);
    auto* look = dynamic_cast<CombinedSpecialOfferSO*>(&Look());
    if (!combined || !look || !IsWindowVisible()) {
        return;
    }
    int place = 0;
    for (ISpecialOffer* pack : combined->Packs()) {
        SpecialOfferSO* packLook = look->GetPackSO(place);
        UIBaseSpecialOfferPopup* view = packLook ? packLook->GetSpecialOfferPopup(*pack) : nullptr;
        if (pack->IsSoldOut()) {
            AddEmpty(place);
        } else {
            RemoveEmpty(place);
        }
        if (view && pack->IsSoldOut()) {
            view->HideWindowImmediately();
        } else if (view) {
            view->OpenInside(*this, *packsLayout, openAnimationDelay * static_cast<float>(place));
        }
        ++place;
    }
    progressEvent(*combined);
}

}  // namespace shop
