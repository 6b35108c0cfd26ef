/*
 * Opens the bank, fills it with products and keeps its packs in step with the offers. OpenWindow()
 * needs the payment system: while that isn't ready, a connection popup comes up instead and
 * nothing else is set up. Otherwise products come first, then packs, then OpenInit(), so a derived
 * class finds both in place. OnVisit tells listeners of opening and closing, and in the park the
 * HUD makes way meanwhile.
 */
#include "shop/bank/UIBankPopup.h"

#include <utility>

#include "core/util/Whereabouts.h"
#include "shop/offers/BankReports.h"
#include "shop/offers/SpecialOffersController.h"
#include "shop/purchases/IapController.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UILostConnectionPopup.h"
#include "ui/windows/UIMainController.h"

namespace shop {

FIELDS(UIBankPopup, coinsContainer)

const char* UIBankPopup::OpenTypeName() const {
    switch (windowOpenType) {
        case WindowOpenType::UnintendedOpen:
            return "unintended_open";
        case WindowOpenType::IntendedOpen:
            return "intended_open";
        default:
            return "auto_open";
    }
}

void UIBankPopup::OpenPopup(const PurchaseSource& from, const std::string& itemId,
                            core::PopupCallback callback) {
    if (auto* purchases = IapController::Instance()) {
        purchases->SetSource(from, itemId);
    }
    OpenPopup(std::move(callback));
}

static ui::IGameScreen* FindPark() {
    return core::Whereabouts::IsInPark() ? ui::IGameScreen::Find() : nullptr;
}

void UIBankPopup::OpenWindow() {
    BankReports::Visit();
    auto* purchases = IapController::Instance();
    if (purchases && !purchases->TryInitializePaymentSystem()) {
        ui::UILostConnectionPopup::OpenPopupWaitForIAPInitialized(
            [self = engine::Ref(this)](auto&) {
                // This window may be gone by the time the other popup answers, and then nobody is
                // waiting.
                if (self) {
                    self->StopWaiting();
                }
            });
        return;
    }
    UIPopupWindow::OpenWindow();
    if (purchases) {  // a window by itself has nothing to sell
        coinsContainer->Show(purchases->GetAvaliableProducts());
        UpdatePacks();
        OpenInit();
    }
    if (ui::IGameScreen* park = FindPark()) {
        park->HideHUD();
    }
    OnVisit(true);
}

void UIBankPopup::CloseWindow() {
    // Asked before the base hides the window. One that gave up for want of a store sent no
    // OnVisit(true), so it must not send false either.
    if (IsWindowVisible()) {
        OnVisit(false);  // whoever comes back may want something else
    }
    UIPopupWindow::CloseWindow();
    // A caller that sets no type next time is then reported as auto_open, not with the type of
    // this visit.
    windowOpenType = WindowOpenType::AutoOpen;
    ui::IGameScreen* park = FindPark();
    if (park) {
        park->ShowDefaultPanel();
    }
}

// --- offers

void UIBankPopup::WhenCreated() {
    UIPopupWindow::WhenCreated();
    SpecialOffersController::OnOffersChanged.Add(this, &UIBankPopup::OnOffersChanged);
}

void UIBankPopup::OnOffersChanged() {
    // A hidden window can skip this, since OpenWindow() reads products and offers anew.
    if (IsWindowVisible()) {
        coinsContainer->Foreach([](UIProductBase& product) { product.UpdateDiscount(); });
        UpdatePacks();
    }
}

void UIBankPopup::UpdatePacks() {
    auto* offers = SpecialOffersController::Instance();
    ShowPacks(offers ? offers->InitBankOffers(Location()) : Packs());
}

}  // namespace shop
