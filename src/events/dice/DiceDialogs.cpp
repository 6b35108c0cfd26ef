#include "events/dice/DiceDialogs.h"

#include <utility>

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "events/dice/DiceTournamentEventItem.h"
#include "shop/purchases/IAPProduct.h"

namespace events {

FIELDS(DiceTournamentStartDialog)
FIELDS(DiceBoardRewardDialog)
FIELDS(DiceTournamentEndDescriptionDialog)
FIELDS(DiceOfferDialog, rewardRoots)

void DiceTournamentStartDialog::ShowPopup() {
    ClosePopupAccepted();
    if (Item()) {
        Item()->ShowPopupInQueue();
    }
}

void DiceTournamentEndDescriptionDialog::Describe(int place, int lastWithGift) const {
    descriptionText->SetText(
        engine::Format(core::Language::Get("DiceEvent.NoGift", "Events"), place, lastWithGift));
}

void DiceOfferDialog::OpenWindow() {
    UIEventWindow::OpenWindow();
    auto* part = Item() ? Item()->GetPart<BuyIapEventPart>() : nullptr;
    if (!part) {
        return;  // somebody has opened it by its name alone
    }
    if (const shop::IAPProduct* product = part->GetIapProduct()) {
        for (UIGiftPictures* root : rewardRoots) {
            root->ShowPack(*product->ProductsPack);
        }
    }
    part->OnBuyIap.RemoveAll(this);
    part->OnBuyIap.Add(this, &DiceOfferDialog::OnBuyIap);
}

void DiceOfferDialog::OnBuyIap(shop::IAPProduct*, shop::TXN_RESULT result) {
    if (result == shop::TXN_RESULT::Authorized && IsWindowVisible()) {
        ClosePopupAccepted();
        SuccessPurchase();
    }
}

void DiceOfferDialog::SuccessPurchase() {
    std::exchange(OnSuccesPurchase, {})();
}

}  // namespace events
