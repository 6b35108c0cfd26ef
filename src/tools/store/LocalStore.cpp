#include "tools/store/LocalStore.h"

#include <utility>

#include "core/util/InvokeHelper.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Crypto.h"
#include "engine/base/Database.h"
#include "engine/base/Device.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "engine/data/FieldText.h"
#include "sdk/account/KorvaneId.h"
#include "tools/store/OrderTable.h"
#include "tools/store/WayNamed.h"

namespace tools {

using core::InvokeHelper;
using engine::IfAlive;
using engine::Json;
using shop::StoreProduct;

static const bool isTheStore = [] {
    shop::Store::Make = []() -> std::unique_ptr<shop::Store> {
        return std::make_unique<LocalStore>();
    };
    return true;
}();

// --- its book

static std::optional<engine::Database>& ForgottenOrders() {
    static std::optional<engine::Database> orders;
    return orders;
}

static const engine::BeginAnew behave([] {
    LocalStore::NextPurchases.clear();
    LocalStore::Delay = 0;
    LocalStore::File.clear();
    ForgottenOrders().reset();
});

Json::Items LocalStore::Ask(const std::string& statement, const Json::Items& values) {
    std::optional<engine::Database>& forgotten = ForgottenOrders();
    std::optional<engine::Database> kept;
    if (!File.empty()) {
        kept.emplace(File);
    } else if (!forgotten) {
        forgotten.emplace(":memory:");
    }
    engine::Database& book = kept ? *kept : *forgotten;
    book.Make(OrderTable);
    Json::Items rows = book.Ask(statement, values);
    book.Commit();
    return rows;
}

// What a guest has paid for goes along wherever they sign in.
static std::int64_t WhoBuys() {
    const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount();
    return account && account->IsRegistered() ? account->InternalUserId() : 0;
}

// --- the start

void LocalStore::Initialize(std::vector<Wanted> wanted, shop::IStoreListener& seller) {
    products.clear();
    for (const Wanted& one : wanted) {
        products.push_back({.id = one.id,
                            .storeSpecificId = one.storeSpecificId,
                            .availableToPurchase = true,
                            .localizedPrice = one.priceUSD,
                            .isoCurrencyCode = "USD",
                            .localizedPriceString = engine::Format("${0:F2}", one.priceUSD)});
    }
    listener = &seller;
    InvokeHelper::Invoke(IfAlive(this, &LocalStore::Open), Delay);
}

void LocalStore::Open() {
    listener->OnInitialized(*this);
    for (const Json& order : Ask("SELECT * FROM store_orders WHERE NOT confirmed"
                                 " AND device IN (?, '') AND buyer IN (?, 0)",
                                 {engine::Device::Id(), WhoBuys()})) {
        HandOver(order);
    }
}

// --- purchases

// The receipt is a text in a text in a text, as the phones' stores have it.
std::string LocalStore::ReceiptOf(const Json& order) {
    Json bought = Json::Object({{"orderId", order["id"]}, {"productId", order["product"]}});
    Json payload =
        Json::Object({{"json", bought.Write()}, {"signature", order["signature"].Text()}});
    return Json::Object({{"Store", "LocalStore"},
                         {"TransactionID", order["id"]},
                         {"Payload", payload.Write()}})
        .Write();
}

void LocalStore::HandOver(const Json& order) {
    const StoreProduct* product = Find(order["product"].Text());
    if (!product) {
        return;  // it isn't sold any more
    }
    StoreProduct bought = *product;
    bought.transactionID = order["id"].Text();
    bought.receipt = ReceiptOf(order);
    if (listener->ProcessPurchase(bought) == shop::PurchaseProcessingResult::Complete) {
        ConfirmPendingPurchase(bought.transactionID);
    }
}

void LocalStore::InitiatePurchase(const std::string& id) {
    if (const StoreProduct* product = Find(id)) {
        InvokeHelper::Invoke(
            [self = engine::Ref(this), bought = *product] {
                if (self) {
                    self->Buy(bought);
                }
            },
            Delay);
    }
}

void LocalStore::Buy(const StoreProduct& product) {
    Way way = Way::Works;
    if (!NextPurchases.empty()) {
        way = NextPurchases.front();
        NextPurchases.pop_front();
    }
    if (way == Way::Cancels || way == Way::Fails) {
        listener->OnPurchaseFailed(product, way == Way::Cancels
                                                ? shop::PurchaseFailureReason::UserCancelled
                                                : shop::PurchaseFailureReason::Other);
        return;
    }
    const Json order = Json::Object({{"id", "local." + engine::Crypto::NewSecret()},
                                     {"product", product.id},
                                     {"signature", engine::Crypto::NewSecret()}});
    Ask("INSERT INTO store_orders VALUES (?, ?, ?, ?, ?, 0)",
        {order["id"], engine::Device::Id(), WhoBuys(), order["product"], order["signature"]});
    // From here on it is paid for.
    if (way != Way::Never) {
        HandOver(order);
    }
    if (way == Way::Twice) {
        HandOver(order);
    }
}

void LocalStore::ConfirmPendingPurchase(const std::string& transactionID) {
    Ask("UPDATE store_orders SET confirmed = 1 WHERE id = ?", {transactionID});
}

NAMES(LocalStore::Way, Works, Cancels, Fails, Twice, Never)

static const engine::ScriptCommand commands[] = {
    {"store WAY", "how the next purchase goes: works, cancels, fails, twice or never",
     [](engine::Script&, engine::Script::Words words) {
         LocalStore::NextPurchases.push_back(WayNamed<LocalStore::Way>(words));
     }},
    {"store-delay SECONDS", "how long the store takes for each answer",
     [](engine::Script&, engine::Script::Words words) {
         LocalStore::Delay = engine::ScriptNumber<float>(words, 0);
     }}};

}  // namespace tools
