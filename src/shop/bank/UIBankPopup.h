#pragma once

#include <vector>

#include "shop/Bank.h"
#include "shop/bank/UIProductsContainer.h"
#include "shop/offers/SpecialOfferLocation.h"
#include "ui/windows/UIPopupWindow.h"

namespace shop {

class UIBaseSpecialOfferPopup;

// Sells coins for money, and the packs of offers. Whoever needs some coins goes by way of
// Bank::Visit(), and is back afterwards. How all that lies there is up to those who derive from it:
// BankPopup.scene has one of them.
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

    // It has a counter of its own: others make room for it. True when it opens, false when it
    // closes.
    static inline engine::Event<bool> OnVisit;

    // What statistics call it.
    const char* OpenTypeName() const;
    virtual bool IsAllVisible() const { return true; }  // there is nothing more to be seen

    // Where a purchase in here comes from.
    void OpenPopup(const PurchaseSource& from, const std::string& itemId,
                   core::PopupCallback callback);
    using UIPopupWindow::OpenPopup;

    // Without a store it says so, and that is the answer.
    void OpenWindow() override;
    void CloseWindow() override;
    using UIPopupWindow::CloseWindow;

    void WhenCreated() override;

protected:
    virtual SpecialOfferLocation Location() const = 0;  // which offers belong here
    // Each time that it opens, and whenever offers come or go meanwhile: the most important first.
    using Packs = std::vector<UIBaseSpecialOfferPopup*>;
    virtual void ShowPacks(const Packs& packs) = 0;
    virtual void OpenInit() {}

private:
    void UpdatePacks();
    void OnOffersChanged();
};

}  // namespace shop
