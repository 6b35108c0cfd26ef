#include "shop/Bank.h"

#include "core/util/UIConstants.h"
#include "game/Purse.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

namespace shop {

FIELDS(PurchaseSource, buySourceTypeId, buySourceId)

static ui::UIPopupWindow* FindBank() {
    return ui::UIMainController::FindWindow<ui::UIPopupWindow>(core::UIConstants::POPUP_BANK);
}

bool Bank::MayPay(int price) {
    game::Purse* purse = game::Purse::Instance();
    return (purse && purse->GetCoins() >= price) || FindBank();
}

void Bank::Visit(const PurchaseSource&, const std::string&, std::function<void()> comeBack) {
    // Awaits UIBankPopup: set its windowOpenType to UnintendedOpen and tell it the source and the
    // item.
    if (ui::UIPopupWindow* bank = FindBank()) {
        bank->OpenPopup([comeBack](const core::PopupCallbackParameters&) { comeBack(); });
    } else {
        comeBack();
    }
}

}  // namespace shop
