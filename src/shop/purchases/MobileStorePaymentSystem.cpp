/*
 * Carries a purchase from the press of a price to its confirmation in the store. BuyProduct starts
 * it, and ProcessPurchase takes the receipt that comes back and puts it in _pendingItems.
 * ValidateNext sends these to the game server, and OnValidated sorts the answers: good ones go by
 * ConfirmPurchase to granted, unanswered ones back to the queue. ConfirmWhatIsSaved then gives the
 * goods, forces a save and only after that confirms to the store. InitializePaymentSystem has to
 * come first, as _iapController is null until then.
 */
#include "shop/purchases/MobileStorePaymentSystem.h"

#include <algorithm>
#include <memory>
#include <utility>

#include "account/GameServer.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/InvokeHelper.h"
#include "core/util/UIConstants.h"
#include "engine/base/Crypto.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Log.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/StorageController.h"
#include "shop/purchases/IAPMobileProduct.h"
#include "shop/purchases/IapController.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIMainControllerExtention.h"

namespace shop {

using account::ValidationResult;
using core::UIConstants;
using engine::Log;

// Serves two timers: the one that closes the wait window and the one that gives up on the game
// server's answer.
static constexpr float LongestWait = 30;  // no player has more patience

// The visible window is also the sign that a purchase or a restore is under way, by which
// BuyProduct turns away a second one.
static bool IsWaiting() {
    auto* window = ui::UIMainController::FindMadeWindow(UIConstants::WINDOW_WAIT_BACKGROUND);
    return window && window->IsWindowVisible();
}

// Nothing can be pressed meanwhile.
void MobileStorePaymentSystem::OpenWaitWindow() {
    if (auto* window = ui::UIMainController::FindWindow(UIConstants::WINDOW_WAIT_BACKGROUND)) {
        window->OpenWindow();
        // The timer remembers the number of its own opening. If wait 1 is over and wait 2 has
        // begun when the first timer fires, waits is 2 and not 1, and the newer window stays open.
        core::InvokeHelper::Invoke(
            [self = engine::Ref(this), wait = ++waits] {
                if (self && self->waits == wait && IsWaiting()) {
                    CloseWaitWindow();
                    IapController::SayThatItIsOnItsWay();
                }
            },
            LongestWait);
    }
}

void MobileStorePaymentSystem::CloseWaitWindow() {
    ui::UIMainControllerExtention::CloseIfMade(UIConstants::WINDOW_WAIT_BACKGROUND);
}

// Can be null for a product that the storage doesn't know, so whoever reads from the result checks
// it first.
IAPProduct* MobileStorePaymentSystem::FindProduct(const StoreProduct& bought) const {
    return _iapController->ProductsStorage.GetItemByProductKey(bought.id);
}

// --- the store opens

std::unique_ptr<IAPProduct> MobileStorePaymentSystem::CreateProductByStoreData(
    const IAPProductData& data) {
    return std::make_unique<IAPMobileProduct>(data);
}

std::unique_ptr<IAPProduct> MobileStorePaymentSystem::CreateProductBySpecialOffer(
    ISpecialOfferProduct& offer) {
    return std::make_unique<IAPMobileProduct>(offer);
}

void MobileStorePaymentSystem::InitializePaymentSystem(IapController& controller) {
    // Set before the store is initialized, since OnInitialized uses it.
    _iapController = &controller;
    Store& store = Store::Current();
    std::vector<Store::Wanted> wanted;
    for (IAPProduct* product : controller.ProductsStorage.GetProducts()) {
        if (const auto* mobile = dynamic_cast<const IAPMobileProduct*>(product)) {
            // Whatever store isn't Apple's is asked by the GPKey.
            bool isIos = store.Name() == "AppleAppStore";
            wanted.push_back(
                {mobile->Key, isIos ? mobile->IOSKey : mobile->GPKey, mobile->PriceUSD});
        }
    }
    store.Initialize(std::move(wanted), *this);
}

void MobileStorePaymentSystem::OnInitialized(Store& store) {
    isInitialized = true;
    for (const StoreProduct& sold : store.Products()) {
        auto* product = dynamic_cast<IAPMobileProduct*>(FindProduct(sold));
        // A product that can't be bought just now keeps the MobileProductData it had.
        if (product && sold.availableToPurchase) {
            product->MobileProductData = sold;
        }
    }
    _iapController->OnPaymentSystemInitialized();
}

void MobileStorePaymentSystem::OnInitializeFailed(const std::string& reason) {
    // isInitialized stays false, so BuyProduct and RestorePurchases go on turning the player away.
    Log::Warning("OnInitializeFailed InitializationFailureReason:{0}", reason);
}

// --- a purchase begins

void MobileStorePaymentSystem::BuyProduct(IAPProduct& product) {
    // The store is searched only once it is initialized; before that, the null leads to the same
    // error answer as an unknown product.
    const StoreProduct* sold = isInitialized ? Store::Current().Find(product.Key) : nullptr;
    if (!sold || !sold->availableToPurchase) {
        Log::Warning(isInitialized
                         ? "BuyProductID: {0} FAIL. Not purchasing product, either is not "
                           "found or is not available for purchase"
                         : "BuyProductID {0} FAIL. Not initialized.",
                     product.Key);
        _iapController->OnProductError(&product, product.Key, "");
        return;
    }
    if (IsWaiting()) {  // two fingers on two prices: the first one counts
        _iapController->OnProductCancel(&product, product.Key, "");
        return;
    }
    // The window opens before the store is asked: should the store answer within the call,
    // CloseWaitWindow must already have something to close.
    OpenWaitWindow();
    _iapController->SendTransaction(product);
    Store::Current().InitiatePurchase(product.Key);
}

void MobileStorePaymentSystem::OnPurchaseFailed(const StoreProduct& product,
                                                PurchaseFailureReason reason) {
    CloseWaitWindow();
    if (reason == PurchaseFailureReason::UserCancelled) {
        _iapController->OnProductCancel(FindProduct(product), product.id, "");
    } else {
        _iapController->OnProductError(FindProduct(product), product.id, "");
    }
}

void MobileStorePaymentSystem::RestorePurchases() {
    if (!isInitialized) {
        Log::Warning("RestorePurchases FAIL. Not initialized.");
        return;
    }
    OpenWaitWindow();
    // The window closes whatever the restore's result. The callback needs no object, as
    // CloseWaitWindow is static, so it may come after this one is gone.
    if (!Store::Current().RestoreTransactions([](bool) { CloseWaitWindow(); })) {
        CloseWaitWindow();
        Log::Warning("RestorePurchases FAIL. Not supported on this platform.");
    }
}

// --- the store hands over what was paid for

PurchaseProcessingResult MobileStorePaymentSystem::ProcessPurchase(const StoreProduct& bought) {
    // The same receipt handed over twice in one session is queued once. The list lives in memory
    // only, so after a restart an unconfirmed purchase is taken up again.
    if (std::ranges::count(receivedReceipts, bought.receipt) > 0) {
        return PurchaseProcessingResult::Pending;  // it is on its way
    }
    receivedReceipts.push_back(bought.receipt);
    // Complete is the answer only for what isn't a fitting receipt. Everything else stays Pending
    // until ConfirmWhatIsSaved confirms it.
    if (!Validate(bought)) {
        CloseWaitWindow();
        Log::Error("Purchase invalid. The client tries to deceive or something does wrong");
        return PurchaseProcessingResult::Complete;
    }
    return PurchaseProcessingResult::Pending;
}

bool MobileStorePaymentSystem::Validate(const StoreProduct& bought) {
    std::optional<std::string> payload = GetPayload(bought.receipt);
    if (!payload || !IsReceiptOf(bought)) {
        return false;
    }
    // True means queued, not accepted: the server's verdict comes to OnValidated. The item is in
    // the queue before ValidateNext looks, so it can be sent at once if no other is being asked
    // about.
    _pendingItems.push_back({bought, *payload, Describe(bought, *payload)});
    ValidateNext();
    if (!bought.transactionID.empty()) {
        _iapController->OnProductPending(FindProduct(bought), bought.id, bought.transactionID);
    }
    return true;
}

account::DepositDTO MobileStorePaymentSystem::Describe(const StoreProduct& bought,
                                                       const std::string& payload) const {
    const IAPProduct* product = FindProduct(bought);
    account::DepositDTO deposit;
    deposit.platform = GetPlatformName();
    deposit.receipt = payload;
    deposit.gold = product ? product->GetTotalCoinsValue() : 0;
    deposit.iso = bought.isoCurrencyCode;
    deposit.amount = static_cast<float>(bought.localizedPrice);
    // The time of queueing. An item that is asked about again keeps its whole deposit, this time
    // included.
    deposit.clientTime = core::DateTimeUtils::GetCurrentTimeInMs();
    return deposit;
}

// --- the game server looks at it

void MobileStorePaymentSystem::ValidateNext() {
    // Stands before the early return, so that each call also tries again to save and confirm what
    // was given earlier, even with nothing left to validate.
    ConfirmWhatIsSaved();
    if (_isValidatingNow || _pendingItems.empty()) {
        return;
    }
    // One question at a time. From here on the item is no longer in the queue; only the callback
    // holds it, and an Error puts it back.
    _isValidatingNow = true;
    IAPPendingItem item = std::move(_pendingItems.front());
    _pendingItems.pop_front();
    // Whoever has paid doesn't wait for a connection that has died: it is asked again. An answer
    // that comes after all still counts.
    auto heard = [self = engine::Ref(this), item,
                  isLate = std::make_shared<bool>(false)](ValidationResult result) {
        const bool isGood =
            result == ValidationResult::Success || result == ValidationResult::SuccessTest;
        // Both copies of the callback share isLate, so the first answer counts whatever it is, and
        // a later one only if it is good. If the timer says Error and Success arrives afterwards,
        // the purchase still goes through; when its copy from the queue is validated too, Grant
        // finds the transaction in the history.
        if (self && (!std::exchange(*isLate, true) || isGood)) {
            self->OnValidated(item, result);
        }
    };
    account::GameServer::Instance().ValidatePurchase(item.DepositData, heard);
    core::InvokeHelper::Invoke([heard] { heard(ValidationResult::Error); }, LongestWait);
}

void MobileStorePaymentSystem::OnValidated(const IAPPendingItem& item, ValidationResult result) {
    _isValidatingNow = false;
    // Has to be read before the window closes, or it would be false each time.
    const bool isAwaited = IsWaiting();
    CloseWaitWindow();
    switch (result) {
        case ValidationResult::Success:
        case ValidationResult::SuccessTest:
            ConfirmPurchase(item.Product, result == ValidationResult::SuccessTest);
            ValidateNext();
            break;
        case ValidationResult::Failed:
            _iapController->OnProductRefuse(FindProduct(item.Product), item.Product.id,
                                            item.Product.transactionID);
            ValidateNext();  // the others may be honest
            break;
        case ValidationResult::Error:
            // ValidateNext isn't called here: with this item alone in the queue, it would ask a
            // silent server the same thing again at once.
            _pendingItems.push_back(item);  // until the server's next sign of life
            if (isAwaited) {
                IapController::SayThatItIsOnItsWay();
            }
            break;
    }
}

// --- the player gets it

void MobileStorePaymentSystem::ConfirmPurchase(const StoreProduct& bought, bool test) {
    IAPProduct* product = FindProduct(bought);
    if (!product) {
        Log::Warning("There is no product in productStorage: {0}", bought.storeSpecificId);
        return;  // the store keeps it: it may be sold again one day
    }
    // Only noted here. The list keeps it until a save has succeeded, however many attempts that
    // takes.
    granted.push_back({bought, test});
    ConfirmWhatIsSaved();
}

// What the server has looked at: anybody can give an old receipt a new number.
std::string MobileStorePaymentSystem::GetLedgerID(const StoreProduct& bought) const {
    const std::string id = GetTransactionID(bought);
    // The hash of the same receipt is the same each time, so a purchase without a number is
    // recognised too.
    return id.empty() ? engine::Crypto::Hex(engine::Crypto::Sha1(bought.receipt)) : id;
}

void MobileStorePaymentSystem::Grant(const Granted& purchase) {
    const std::string id = GetLedgerID(purchase.bought);
    IAPProduct* product = _iapController->ProductsStorage.GetItemAsPaid(purchase.bought.id, *this);
    // Grant runs again for the same purchase after a save that failed. The history stops the
    // second giving, unless a save without this transaction has been loaded since; then the player
    // gets it anew.
    if (!product || game::IAPHistory::Saved().KnowsTransaction(id)) {
        return;
    }
    if (auto* mobile = dynamic_cast<IAPMobileProduct*>(product)) {
        mobile->MobileProductData = purchase.bought;  // with the price that was paid
    }
    // Noted before the goods are handed out, so that a repeated Grant already stops at the check
    // above.
    IapController::RememberTransaction(id, *product);
    _iapController->OnProductAuthorized(product, purchase.bought.id,
                                        GetTransactionID(purchase.bought), purchase.test);
}

// While a scene of the story plays nothing can be saved: then it waits for the next occasion. By
// then another save may have taken the place of the one that got it.
void MobileStorePaymentSystem::ConfirmWhatIsSaved() {
    game::StorageController* storage = game::StorageController::Instance();
    if (granted.empty() || !storage) {
        return;
    }
    for (const Granted& purchase : granted) {
        Grant(purchase);
    }
    // If the save fails, granted stays as it is and the next call goes through it again.
    // Confirming earlier could lose the purchase: the store would no longer hand it over, and the
    // disk wouldn't have it.
    if (storage->ForceSaveAll(game::FromMatch3::Yes)) {
        // The list is emptied before the first confirmation, so a call that leads back here
        // meanwhile finds nothing to do twice.
        for (const Granted& purchase : std::exchange(granted, {})) {
            Store::Current().ConfirmPendingPurchase(purchase.bought.transactionID);
        }
    }
}

}  // namespace shop
