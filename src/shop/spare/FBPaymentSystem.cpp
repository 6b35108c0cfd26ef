/*
 * Sells through the page's pay dialog and gives out goods in a separate step. BuyProduct() opens
 * the dialog, and OnAnswer() passes the outcome to the controller as an error, a cancel or a
 * pending purchase. CheckPaymentsOnServer() later takes the server's list and grants each unit of
 * the completed payments. The map _payments carries a payment from there through
 * GetConsumedOnClientPaymentIds(), which reports it, to OnPaymentsConsumedOnServer(), which closes
 * it. InitializePaymentSystem() has to run first, since buying and granting both use the
 * controller.
 */
#include "shop/spare/FBPaymentSystem.h"

#include "account/GameServer.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "game/LevelLines.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/StorageController.h"
#include "net/platform/AppUtils.h"
#include "shop/purchases/IapController.h"

namespace shop {

using engine::Json;

void FBPaymentSystem::InitializePaymentSystem(IapController& controller) {
    // Set before the controller is told, because IsInitialized() goes by this pointer.
    _iapController = &controller;
    controller.OnPaymentSystemInitialized();
}

std::unique_ptr<IAPProduct> FBPaymentSystem::CreateProductByStoreData(const IAPProductData& data) {
    return std::make_unique<FBProduct>(data);
}

std::unique_ptr<IAPProduct> FBPaymentSystem::CreateProductBySpecialOffer(
    ISpecialOfferProduct& offer) {
    return std::make_unique<FBProduct>(offer);
}

// --- the pages that describe what is sold

std::string FBPaymentSystem::PageOf(const FBProduct& product) {
    return engine::Format("{0}v2/fb-products/{1}?lang={2}",
                          settings::ConstantsNetwork::GetBaseURL(), product.FBKey,
                          net::AppUtils::GetLanguageCode());
}

// Undoes PageOf(): ".../v2/fb-products/coins_3?lang=en" becomes "coins_3", and so does
// ".../coins_3.html". The query has to go first, or the ending wouldn't be found. A text without a
// slash comes back whole, as npos + 1 is 0.
std::string FBPaymentSystem::KeyOf(std::string page) {
    constexpr std::string_view Ending = ".html";
    page = page.substr(0, page.find('?'));
    if (page.ends_with(Ending)) {
        page.resize(page.size() - Ending.size());
    }
    return page.substr(page.rfind('/') + 1);
}

FBProduct* FBPaymentSystem::GetFbProductByFBKey(const std::string& key) const {
    for (IAPProduct* product : _iapController->ProductsStorage.GetProducts()) {
        auto* sold = dynamic_cast<FBProduct*>(product);
        if (sold && sold->FBKey == key) {
            return sold;
        }
    }
    return nullptr;
}

// --- the player pays

void FBPaymentSystem::BuyProduct(IAPProduct& product) {
    _iapController->SendTransaction(product);
    canvas.Pay(PageOf(dynamic_cast<FBProduct&>(product)),
               [self = engine::Ref(this), key = product.Key](const auto& answer) {
                   if (self) {
                       self->OnAnswer(key, answer);
                   }
               });
}

void FBPaymentSystem::OnAnswer(const std::string& productKey,
                               const FacebookCanvas::PayAnswer& answer) {
    constexpr float UntilServerKnows = 3;  // seconds
    // Asked for before the answer is looked at, so the server is checked after an error or a
    // cancel too.
    account::GameServer::Instance().DelayedCheck(UntilServerKnows);
    IAPProduct* product = _iapController->ProductsStorage.GetItemByProductKey(productKey);
    if (!answer.error.empty()) {
        engine::Log::Warning("{0} wasn't paid: {1}", productKey, answer.error);
        _iapController->OnProductError(product, productKey, "");
    } else if (answer.cancelled) {
        _iapController->OnProductCancel(product, productKey, "");
    } else {
        _iapController->OnProductPending(product, productKey, answer.payment_id);
    }
}

// --- the player gets it

void FBPaymentSystem::CheckPaymentsOnServer(const Payments& payments) {
    for (const auto& payment : payments) {
        // The order counts: a payment enters the map only once it is completed, so one that is
        // listed earlier in another state can still be granted later. try_emplace() succeeds once
        // for each id, so a repeated listing grants nothing more.
        if (payment.status == "completed" && !payment.id.empty() &&
            _payments.try_emplace(payment.id, FBPaymentStatus::ConsumedOnClient).second) {
            Grant(payment);
        }
    }
}

void FBPaymentSystem::Grant(const account::CheckResponse::PaymentsData& payment) {
    // Runs on through all items of the payment: quantities of 2 and 1 give the numbers 0, 1 and 2.
    // A quantity that can't be read counts as 0.
    int number = 0;
    for (const auto& item : payment.items) {
        FBProduct* product = GetFbProductByFBKey(KeyOf(item.product));
        const int quantity = engine::ParseNumber<int>(item.quantity).value_or(0);
        for (int i = 0; product && i < quantity; ++i) {
            Grant(*product, payment.id, number++, payment.test == 1);
        }
    }
}

// The server lists a payment until it hears that the player has it, so a new start may see it
// again.
void FBPaymentSystem::Grant(FBProduct& product, const std::string& paymentId, int number,
                            bool test) {
    // Each unit has its own transaction: payment "77" with two units gives "77/0" and "77/1". If
    // only the first is known from an earlier run, the second is still granted.
    const std::string transaction = engine::Format("{0}/{1}", paymentId, number);
    if (game::IAPHistory::Saved().KnowsTransaction(transaction)) {
        return;
    }
    IapController::RememberTransaction(transaction, product);
    _iapController->OnProductAuthorized(&product, product.Key, paymentId, test);
    if (!test) {
        LogPurchase(product);
    }
}

void FBPaymentSystem::LogPurchase(const FBProduct& product) {
    const Json parameters = Json::Object(
        {{"fb_level", game::LevelLines::Instance()->GetMatch3Level()}, {"itemId", product.Key}});
    engine::Try("A purchase can't be reported", [&] {
        canvas.LogPurchase(product.PriceUSD, "USD", parameters);
        // Just the last character of the key is used, so "coins_12" ends in 2. The key mustn't be
        // empty.
        canvas.LogAppEvent(std::string("purchased_coint_pack_") + product.Key.back(), parameters);
    });
}

// --- the server hears of it

std::vector<std::string> FBPaymentSystem::GetConsumedOnClientPaymentIds() {
    std::vector<std::string> ids;
    if (!game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::Yes)) {
        return ids;  // while nothing can be saved, it isn't his for good
    }
    for (auto& [id, status] : _payments) {
        // Those already waiting are listed again, so an id is repeated until the server has
        // confirmed it.
        if (status != FBPaymentStatus::ConsumedOnServer) {
            status = FBPaymentStatus::WaitingForServer;
            ids.push_back(id);
        }
    }
    return ids;
}

void FBPaymentSystem::OnPaymentsConsumedOnServer() {
    for (auto& [id, status] : _payments) {
        // A payment granted since the ids were collected is still ConsumedOnClient. It stays so
        // and goes out with the next list.
        if (status == FBPaymentStatus::WaitingForServer) {
            status = FBPaymentStatus::ConsumedOnServer;
        }
    }
}

}  // namespace shop
