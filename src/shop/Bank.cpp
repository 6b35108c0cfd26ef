#include "shop/Bank.h"

#include "game/Purse.h"
#include "shop/bank/UIBankPopup.h"
#include "ui/windows/UIMainController.h"

namespace shop {

FIELDS(PurchaseSource, buySourceTypeId, buySourceId)

static UIBankPopup* FindBank() {
    return ui::Window<UIBankPopup>();
}

bool Bank::MayPay(int price) {
    game::Purse* purse = game::Purse::Instance();
    return (purse && purse->GetCoins() >= price) || FindBank();
}

void Bank::Visit(const PurchaseSource& from, const std::string& itemId,
                 std::function<void()> comeBack) {
    if (UIBankPopup* bank = FindBank()) {
        bank->windowOpenType = UIBankPopup::WindowOpenType::UnintendedOpen;
        bank->OpenPopup(from, itemId,
                        [comeBack](const core::PopupCallbackParameters&) { comeBack(); });
    } else {
        comeBack();
    }
}

}  // namespace shop
