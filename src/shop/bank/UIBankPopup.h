#pragma once

#include "shop/Bank.h"
#include "shop/bank/UIProductsContainer.h"
#include "ui/windows/UIPopupWindow.h"

namespace shop {

// Sells coins for money. Whoever needs some goes by way of Bank::Visit(), and is back afterwards.
// Awaits UIPackBankPopup: packs of offers beside the coins, and a second page for what the first
// has no room for.
class UIBankPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "BankPopup";

    enum class WindowOpenType {
        UnintendedOpen,  // the player was short of coins
        IntendedOpen,    // ... or asked for the bank
        AutoOpen
    };
    WindowOpenType windowOpenType = WindowOpenType::UnintendedOpen;
    engine::Ref<UIProductsContainer> coinsContainer;

    // What statistics call it.
    const char* OpenTypeName() const;

    // Where a purchase in here comes from.
    void OpenPopup(const PurchaseSource& from, const std::string& itemId,
                   core::PopupCallback callback);
    using UIPopupWindow::OpenPopup;

    // Without a store it says so, and that is the answer.
    void OpenWindow() override;
    void CloseWindow() override;
    using UIPopupWindow::CloseWindow;
};

}  // namespace shop
