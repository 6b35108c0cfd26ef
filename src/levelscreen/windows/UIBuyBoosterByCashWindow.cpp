/*
 * Adds a pack for real money to the offer for coins. SetData fixes which kind is shown, and the
 * store key, the product and the statistics source are worked out anew from that kind whenever
 * they are needed. BuyIapProduct starts a purchase, and its outcome comes back later through
 * ResultTransaction. To receive it the window registers itself when it opens and leaves the list
 * when it closes.
 */
#include "levelscreen/windows/UIBuyBoosterByCashWindow.h"

#include "account/ConnectionUtility.h"
#include "core/util/EventManager.h"
#include "core/util/Whereabouts.h"
#include "shop/purchases/IapController.h"
#include "ui/windows/UILostConnectionPopup.h"

namespace levelscreen {

using core::BoosterType;
using shop::IapController;
using shop::IAPProduct;
using shop::TXN_RESULT;

FIELDS(UIBuyBoosterByCashWindow, PaidBoosterContainer, Paid_Count, paidAmount, rakeIapProductKey,
       dynAndRainbowIapProductKey, rocketIapProductKey, rainbowIapProductKey,
       crossRocketIapProductKey, gloveIapProductKey, buySourceTypeId, hammerSourceId,
       crossRocketSourceId, gloveSourceId, preLevelSourceId, afterLevelSourceId)
METHODS(UIBuyBoosterByCashWindow, BuyIapProduct)

// --- what is sold

const std::string& UIBuyBoosterByCashWindow::KeyOf(BoosterType type) const {
    // Kinds may share a key: Lightning has no case here and gets the rainbow one.
    // ResultTransaction compares these keys, so a new kind with its own pack needs its own case.
    switch (type) {
        case BoosterType::Hammer:
            return rakeIapProductKey;
        case BoosterType::CrossRocket:
            return crossRocketIapProductKey;
        case BoosterType::Glove:
            return gloveIapProductKey;
        case BoosterType::DynamiteAndLightning:
            return dynAndRainbowIapProductKey;
        case BoosterType::TwoBombs:
            return rocketIapProductKey;
        default:
            return rainbowIapProductKey;
    }
}

core::IntConstant UIBuyBoosterByCashWindow::SourceOf(BoosterType type) const {
    // Outside a level the kind makes no difference: a hammer gives preLevelSourceId there and
    // hammerSourceId in a level, where TwoBombs gives afterLevelSourceId.
    if (!core::Whereabouts::IsInLevel()) {
        return preLevelSourceId;
    }
    return type == BoosterType::Hammer        ? hammerSourceId
           : type == BoosterType::CrossRocket ? crossRocketSourceId
           : type == BoosterType::Glove       ? gloveSourceId
                                              : afterLevelSourceId;
}

IAPProduct* UIBuyBoosterByCashWindow::IapProduct() const {
    return IapController::FindOfferProduct(KeyOf(shown));
}

UIBuyBoosterWindow& UIBuyBoosterByCashWindow::SetData(BoosterType type, int coins) {
    UIBuyBoosterWindow::SetData(type, coins);
    // Has to be set before IapProduct() is asked below, which looks up the pack by this field.
    shown = type;
    isBuying = false;
    if (_paidBooster) {
        _paidBooster->Destroy();
    }
    _paidBooster = ShowBooster(boosters, type, *PaidBoosterContainer);
    if (const IAPProduct* pack = IapProduct()) {
        const std::vector<game::Product>& products = pack->ProductsPack->Products();
        // A pack without products leaves the amount blank but still shows its price.
        paidAmount->SetText(products.empty() ? "" : std::to_string(products.front().Count()));
        Paid_Count->SetText(pack->GetPriceText());
    }
    return *this;
}

// --- buying

void UIBuyBoosterByCashWindow::OpenWindow() {
    // Removed first, so that a window opened twice in a row is still registered once.
    core::EventManager::RemoveHandler(this);
    core::EventManager::AddHandler(this);
    UIBuyBoosterWindow::OpenWindow();
}

void UIBuyBoosterByCashWindow::CloseWindow() {
    core::EventManager::RemoveHandler(this);
    UIBuyBoosterWindow::CloseWindow();
}

static bool StoreIsOpen() {
    // The payment system is tried only when there is a connection.
    return account::ConnectionUtility::IsConnected() &&
           IapController::Instance()->TryInitializePaymentSystem();
}

void UIBuyBoosterByCashWindow::BuyIapProduct() {
    IAPProduct* pack = IapProduct();
    if (isBuying || !pack) {
        return;
    }
    if (!StoreIsOpen()) {
        return ui::UILostConnectionPopup::OpenPopupWaitForIAPInitialized(nullptr);
    }
    // Set before the purchase starts: a result that came back during the call would otherwise be
    // overwritten, and the button would stay blocked.
    isBuying = true;
    IapController::Instance()->SetSource({buySourceTypeId, SourceOf(shown)}, "");
    IapController::Instance()->BuyProductID(*pack);
}

// Whoever opened this would buy three for coins if it were accepted.
void UIBuyBoosterByCashWindow::ResultTransaction(IAPProduct* product, TXN_RESULT result,
                                                 const std::string&, const std::string&, bool) {
    if (!product || product->Key != KeyOf(shown)) {
        return;
    }
    // A pending purchase keeps the button blocked. With another result the player may try again,
    // and unless it is Authorized the window stays open.
    isBuying = result == TXN_RESULT::Pending;
    if (result == TXN_RESULT::Authorized) {
        ClosePopupDenied();
    }
}

}  // namespace levelscreen
