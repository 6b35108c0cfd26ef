#include "shop/bank/UIBankPopup.h"

#include <utility>

#include "shop/offers/BankReports.h"
#include "shop/purchases/IapController.h"
#include "ui/windows/UILostConnectionPopup.h"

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

void UIBankPopup::OpenWindow() {
    auto* purchases = IapController::Instance();
    if (purchases && !purchases->TryInitializePaymentSystem()) {
        ui::UILostConnectionPopup::OpenPopupWaitForIAPInitialized(
            [self = engine::Ref(this)](auto&) {
                if (self) {
                    self->StopWaiting();
                }
            });
        return;
    }
    if (purchases) {  // a window by itself has nothing to sell
        coinsContainer->Show(purchases->GetAvaliableProducts());
        BankReports::Open(purchases->GetAvaliableProducts());
    }
    UIPopupWindow::OpenWindow();
}

void UIBankPopup::CloseWindow() {
    UIPopupWindow::CloseWindow();
    windowOpenType = WindowOpenType::AutoOpen;
}

}  // namespace shop
