/*
 * Takes a purchase from the player's tap to the reward. BuyProductID hands the product to the
 * payment system of the current store, which answers through SendTransaction and the OnProduct
 * methods; their results come together in ResultTransaction, which tells the player, the handlers
 * and the statistics. SendTransaction notes the balances before anything is given, and Report sets
 * them against those afterwards, so the order of these calls matters. Purchases owed from another
 * save take a shorter way through GiveOwed. Init has to come before all of this, since it makes
 * the payment system that also creates the products.
 */
#include "shop/purchases/IapController.h"

#include "account/FacebookActions.h"
#include "account/GameServer.h"
#include "account/Server.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTOBuyIap.h"
#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/EventManager.h"
#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "core/util/Whereabouts.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Preferences.h"
#include "engine/data/FieldText.h"
#include "engine/data/RecordJson.h"
#include "game/Boosters.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/products/DTOProduct.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "game/save/TrackerData.h"
#include "settings/GeneralSettings.h"
#include "shop/Bank.h"
#include "shop/offers/SpecialOffersController.h"
#include "shop/purchases/AmazonStorePaymentSystem.h"
#include "shop/purchases/AppStorePaymentSystem.h"
#include "shop/purchases/GoogleStorePaymentSystem.h"
#include "shop/purchases/IAPInternal.h"
#include "shop/purchases/IAPSettings.h"
#include "shop/purchases/UIThanksForPurchasePopup.h"
#include "ui/windows/UIHintPopup.h"
#include "ui/windows/UILostConnectionPopup.h"
#include "ui/windows/UIMainController.h"

namespace shop {

using analytics::AnalyticsController;
using analytics::IIAPHandler;
using core::EventManager;
using core::IntConstant;
using engine::Json;
namespace Preferences = engine::Preferences;

FIELDS(IapController)

static const game::StartStep createPurchases(game::GameStart::CreatePurchases, [](game::Start why) {
    // Later starts keep the controller there is, with its products and the purchases that are
    // under way.
    if (why == game::Start::First) {
        IapController::CreateInstance(true).ReadAdditionalProductsData();
    }
});

// After each start, and after each time that another save takes the place of the one played.
static const game::StartStep owedPurchases(game::GameStart::ProcessPromotedPurchases,
                                           [](game::Start) {
                                               IapController::Instance()->GiveOwed();
                                           });

static const game::StartStep promotedPurchases(
    game::GameStart::ProcessPromotedPurchases, [](game::Start why) {
        auto* payment =
            dynamic_cast<AppStorePaymentSystem*>(IapController::Instance()->PaymentSystem.get());
        // With any other store the cast gives null and nothing happens here.
        if (payment && why == game::Start::First) {
            payment->ProcessPromotedPurchases();
        }
    });

// --- the start

static std::unique_ptr<IPaymentSystem> ChoosePaymentSystem() {
    const std::string store = Store::Current().Name();
    if (store == "AmazonApps") {
        return std::make_unique<AmazonStorePaymentSystem>();
    }
    if (store == "AppleAppStore") {
        return std::make_unique<AppStorePaymentSystem>();
    }
    // Every other store name ends up here, so there is always a payment system after Init.
    return std::make_unique<GoogleStorePaymentSystem>();
}

// The names under which the source of the next purchase outlives a restart. Under a changed name
// the values saved so far wouldn't be found.
static constexpr const char* ItemName = "LastItemIDConst";
static constexpr const char* SourceName = "LastSourceIDConst";
static constexpr const char* SourceTypeName = "LastSourceTypeIDConst";

// Until somebody says where the player comes from. Statistics have the numbers.
static IntConstant ReadConstant(const char* name, int usual) {
    // The constant starts with the key "default" and the usual number, and the saved record is
    // read over that. Text that can't be parsed is treated as an empty Json.
    IntConstant constant("default", usual);
    engine::ReadRecord(constant, Json::Parse(Preferences::GetText(name)).value_or(Json()));
    return constant;
}

void IapController::Init() {
    // This has to come first: ReadProducts lets the payment system create each product, in the
    // kind that fits its store.
    PaymentSystem = ChoosePaymentSystem();
    ReadProducts(StoreProductsData::Bank, &IAPProductsStorage::AddBankProduct);
    currentItemId = Preferences::GetText(ItemName);
    currentSourceIDConst = ReadConstant(SourceName, 0);
    currentSourceTypeIDConst = ReadConstant(SourceTypeName, 4);
    // From now on each sign of life from the game server gives what is owed and lets the next
    // receipt be checked.
    account::GameServer::Instance().OnSignOfLife.Add(this, &IapController::WhenServerAnswers);
}

void IapController::ReadAdditionalProductsData() {
    // These can be found by key but don't show up among the bank's products, because their keys
    // aren't put into its list.
    ReadProducts(StoreProductsData::Additional, &IAPProductsStorage::AddNewProductItem);
}

void IapController::ReadProducts(const char* file,
                                 void (IAPProductsStorage::*add)(std::shared_ptr<IAPProduct>)) {
    // A file that isn't there adds no products and is no error.
    if (!engine::Assets::Has(file)) {
        return;
    }
    // The caller's choice of `add` decides whether a product also gets a position in the bank.
    for (const IAPProductData& data : engine::Assets::Get<StoreProductsData>(file)->productsData) {
        (ProductsStorage.*add)(PaymentSystem->CreateProductByStoreData(data));
    }
}

void IapController::InitializePaymentSystem() {
    // The offers of now go in before the saved ones, which fill only keys that are still free. The
    // store is opened last, when both are in place.
    if (auto* offers = SpecialOffersController::Instance()) {
        for (ISpecialOfferProduct* offer : offers->GetSpecialOffersProducts()) {
            ProductsStorage.AddNewProductItem(PaymentSystem->CreateProductBySpecialOffer(*offer));
        }
    }
    ProductsStorage.AddSavedProducts(*PaymentSystem);
    PaymentSystem->InitializePaymentSystem(*this);
}

bool IapController::TryInitializePaymentSystem() {
    // Until the store has opened, each call puts the present offers in again and asks the store
    // once more. True comes back at once only if the payment system is ready by the time its call
    // returns.
    if (!IsInitialized()) {
        InitializePaymentSystem();
    }
    return IsInitialized();
}

void IapController::OnPaymentSystemInitialized() {
    if (auto* offers = SpecialOffersController::Instance()) {
        offers->UpdateSpecialOfferNotificationOnDefaultLocation();
    }
    OnInitialized();
    engine::Log::Info("Bank is initialized");
}

// --- where the next purchase comes from

void IapController::SetSource(const PurchaseSource& from, const std::string& itemId) {
    // These three setters also write to the preferences. The two movement values below are kept in
    // memory alone.
    SetCurrentSourceTypeIDConst(from.buySourceTypeId);
    SetCurrentSourceIDConst(from.buySourceId);
    SetCurrentItemId(itemId);
    MovementSourceTypeId = analytics::AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_STORE;
    MovementSourceId = core::Whereabouts::IsInLevel() ? "Match3" : "Location";
}

void IapController::SetCurrentItemId(const std::string& id) {
    currentItemId = id;
    Preferences::SetText(ItemName, id);
}

void IapController::SetCurrentSourceIDConst(const IntConstant& source) {
    currentSourceIDConst = source;
    Preferences::SetText(SourceName, engine::WriteRecord(currentSourceIDConst));
}

void IapController::SetCurrentSourceTypeIDConst(const IntConstant& type) {
    currentSourceTypeIDConst = type;
    Preferences::SetText(SourceTypeName, engine::WriteRecord(currentSourceTypeIDConst));
}

// --- a purchase

static bool StatisticsAreOn() {
    // In debug mode nothing that asks here is sent, so trials don't mix with real purchases.
    return !core::Settings::Get<settings::GeneralSettings>().DebugMode();
}

IAPProduct* IapController::FindOfferProduct(const std::string& key) {
    IAPProduct* product =
        HasInstance() ? Instance()->ProductsStorage.GetItemByProductKey(key) : nullptr;
    if (product) {
        // The mark stays on the stored product and changes how others treat it: IsPurchased begins
        // to ask the history about it, and GetItemAsPaid prefers what was saved when the payment
        // began.
        product->IsOfferProduct = true;
    }
    return product;
}

void IapController::SayThatItIsOnItsWay() {
    auto* wait = ui::UIMainController::FindMadeWindow(core::UIConstants::WINDOW_WAIT_BACKGROUND);
    // A visible wait window already tells the player that something is going on, so the hint is
    // kept for when there is none.
    if (!wait || !wait->IsWindowVisible()) {
        ui::UIHintPopup::Say(
            core::Language::Get("Purchase.OnItsWay", core::Constants::LOCALIZATION_SHEET_COMMON));
    }
}

void IapController::BuyProductID(IAPProduct& product) {
    // The insertion fails when the key is there already, which means that an earlier purchase of
    // this product has no final result yet. ResultTransaction takes the key out again. The set
    // isn't saved, so it is empty after a restart.
    if (!beingBought.insert(product.Key).second) {
        return SayThatItIsOnItsWay();
    }
    if (StatisticsAreOn()) {
        AnalyticsController::Call(&IIAPHandler::DepositTrigger, product, currentSourceIDConst.key,
                                  currentSourceIDConst.value,
                                  core::Whereabouts::IsInLevel() ? "Match3" : "Location");
    }
    PaymentSystem->BuyProduct(product);
}

bool IapController::IsPurchased(const std::string& key) const {
    const IAPProduct* product = ProductsStorage.GetItemByProductKey(key);
    // An unknown key or a product that isn't an offer gives false without asking the history; bank
    // products can be bought again and again.
    return product && product->IsOfferProduct &&
           game::IAPHistory::Saved().IsOfferProductPurchased(product->HistoryKey,
                                                             product->OfferVersion);
}

IapController::Balance IapController::Balance::Now() {
    Balance now;
    for (const auto& [type, value] : game::Saved<game::ProgressData>().Currency()) {
        // The statistics want plain numbers, so the currency's type is turned into an int.
        now.currency[static_cast<int>(type)] = value;
    }
    now.boosters = game::Boosters::Instance()->GetBoosters();
    return now;
}

void IapController::SendTransaction(IAPProduct& product) {
    // Both notes have to be taken before the contents are given and the purchase enters the
    // history. With 300 coins now and 500 in the pack, Report later sends 300 as the balance
    // before and 800 as the one after.
    before = Balance::Now();
    preDepositor = !game::IAPHistory::Saved().IsDepositor();
    if (StatisticsAreOn()) {
        AnalyticsController::Call(&IIAPHandler::SendTransaction, product);
    }
    EventManager::Notify(&IPaymentHandler::SendTransaction, product);
}

static void Give(game::ProductsPack& pack) {
    for (game::Product& part : pack.Products()) {
        // Each part is tried on its own: when one fails, the player still gets the others.
        engine::Try("Something that was paid for can't be given", [&part] { part.Use(); });
    }
}

static void Thank(game::ProductsPack& pack) {
    if (auto* thanks = ui::Window<UIThanksForPurchasePopup>()) {
        thanks->ShowTransactionResult(pack);
    }
}

void IapController::WhenServerAnswers() {
    // Debts come before the next receipt is checked.
    GiveOwed();
    PaymentSystem->ValidateNext();
}

void IapController::GiveOwed() {
    game::IAPHistory& history = game::IAPHistory::Saved();
    // These purchases go past ResultTransaction, so the IPaymentHandlers and Report aren't called
    // for them here.
    for (const game::IAPHistory::Paid& purchase : history.TakeOwed()) {
        // The history of the save that is played now has to know the id too, so that the same
        // transaction can be recognized if it is delivered again.
        history.RememberTransaction(purchase);
        // The record doesn't say where the purchase was made, so no price is passed on for a
        // level.
        history.AddNewPurchase(purchase.product, purchase.price, purchase.version, std::nullopt);
        // The pack is built from the names and amounts that were written down, so the product
        // itself needn't be sold any more.
        auto pack = core::Settings::Get<IAPSettings>().GetProductsPack(purchase.rewards);
        Give(*pack);
        Thank(*pack);
        if (auto* offers = SpecialOffersController::Instance()) {
            offers->UpdateAfterPurchase();
        }
        // Saving inside the loop settles each purchase by itself, before the next is given.
        game::StorageController::Instance()->SaveAll(game::FromMatch3::Yes);
    }
}

void IapController::RememberTransaction(const std::string& id, const IAPProduct& product) {
    // The contents are written down along with the id, because GiveOwed has to rebuild the pack
    // from this record alone. The key is the history's, not the store's, and the price is in
    // dollars.
    game::IAPHistory::Saved().RememberTransaction(
        {.transaction = id,
         .product = product.HistoryKey,
         .price = product.PriceUSD,
         .version = product.OfferVersion,
         .rewards = IAPSettings::GetRewards(*product.ProductsPack)});
}

void IapController::OnProductAuthorized(IAPProduct* product, const std::string& purchaseName,
                                        const std::string& paymentId, bool test) {
    // Without a product there is nothing to give, and the method ends before ResultTransaction.
    if (!product) {
        return;
    }
    // Giving comes before ResultTransaction, whose report takes the balance at that moment as the
    // one after the purchase.
    Give(*product->ProductsPack);
    // A purchase made from a level passes its price a second time, as the last argument; from
    // elsewhere that argument stays empty.
    bool isForLevel = currentSourceTypeIDConst.key == "match3";
    game::IAPHistory::Saved().AddNewPurchase(
        product->HistoryKey, product->PriceUSD, product->OfferVersion,
        isForLevel ? std::optional(product->PriceUSD) : std::nullopt);

    // In a build that isn't for production every purchase counts as a test, whatever the store
    // says.
    bool isProduction = core::Settings::Get<settings::GeneralSettings>().IsProductionBuild();
    ResultTransaction(product, TXN_RESULT::Authorized, purchaseName, paymentId,
                      test || !isProduction);
    if (auto* server = account::Server::Instance()) {
        // The server gets the price as the store charged it and the dollar price as text. For a
        // product sold at 4.59 EUR with a PriceUSD of 4.99 that is 4.59, EUR and the 4.99 in words
        // of its own.
        server->SaveMoney(product->Key, product->GetPrice(), product->GetIsoCurrencyCode(),
                          engine::Format("{0}", product->PriceUSD));
    }
    if (auto* offers = SpecialOffersController::Instance()) {
        // The offers are updated after the purchase is in the history.
        offers->UpdateAfterPurchase();
    }
}

void IapController::ResultTransaction(IAPProduct* product, TXN_RESULT result,
                                      const std::string& purchaseName, const std::string& paymentId,
                                      bool test) {
    bool isAuthorized = result == TXN_RESULT::Authorized;
    // A pending purchase keeps its key, so the product can't be bought a second time while the
    // store is still deciding. Any other result frees it.
    if (product && result != TXN_RESULT::Pending) {
        beingBought.erase(product->Key);
    }
    // Canceled and pending purchases open no window here: the player chose the one, and the other
    // isn't decided.
    if (isAuthorized && product) {
        Thank(*product->ProductsPack);
    } else if (result == TXN_RESULT::Error || result == TXN_RESULT::Refused) {
        ui::UILostConnectionPopup::OpenPopupSomethingWentWrong(nullptr);
    }
    // The handlers hear of the result even when the product is null, which is why the check for
    // that comes after. Everything below needs the product.
    EventManager::Notify(&IPaymentHandler::ResultTransaction, product, result, purchaseName,
                         paymentId, test);
    if (!product) {
        return;
    }
    if (isAuthorized) {
        game::Saved<game::TrackerData>().AddPurchase();
    }
    Report(*product, result, purchaseName, paymentId, test);
    // Only an authorized purchase has moved products to the player, while every result is reported
    // above.
    if (isAuthorized) {
        ReportProducts(*product, purchaseName);
    }
}

// --- statistics

void IapController::Report(IAPProduct& product, TXN_RESULT result, const std::string& purchaseName,
                           const std::string& paymentId, bool test) {
    if (!StatisticsAreOn()) {
        engine::Log::Info("Debug mod is ON, analytics events will be discarded");
        return;
    }
    // By now OnProductAuthorized has given the contents, so this balance includes them. After a
    // result that gave nothing, it can equal the one before.
    Balance after = Balance::Now();
    analytics::DTOBuyIap bought;
    bought.iapProduct = &product;
    bought.purchaseName = purchaseName;
    bought.price = product.PriceUSD;
    bought.levelId = game::LevelLines::Instance()->GetMatch3Level();
    // The item, when one is known, says more than the source it belongs to, so the source's key is
    // just the fallback.
    bought.sourceId = currentItemId.empty() ? currentSourceIDConst.key : currentItemId;
    bought.sourceTypeId = currentSourceTypeIDConst.key;
    bought.preCurrencyBalance = before.currency;
    bought.postCurrencyBalance = after.currency;
    bought.preBoosterBalance = before.boosters;
    bought.postBoosterBalance = after.boosters;
    bought.friendsCount = account::FacebookActions::GetFacebookFriendsCount();
    // Noted in SendTransaction, because by now the history may hold this very purchase.
    bought.newDepositor = preDepositor;
    bought.internalTransactionId = IAPInternal::GetInternalId(product.Key);
    bought.transactionId = paymentId;
    AnalyticsController::Call(&IIAPHandler::ResultTransaction, bought, result, purchaseName,
                              paymentId, test);
}

void IapController::ReportProducts(IAPProduct& product, const std::string& purchaseName) {
    constexpr int BoughtForMoney = 15;
    // Each part of the pack is a movement of its own: a pack with 500 coins and 3 boosters of one
    // kind sends two. The balance is read after the giving and so includes the part.
    for (game::Product& part : product.ProductsPack->Products()) {
        auto movement =
            game::DTOProduct::Of({part.Source()->ProductId(), part.Source()->ProductName()},
                                 part.Count(), part.Source()->GetProductBalance())
                .At(MovementSourceTypeId, MovementSourceId)
                .For(purchaseName, currentSourceIDConst.key);
        movement.product_action_id = BoughtForMoney;
        movement.offerId = product.Key;
        movement.action = analytics::AnalyticsConstants::ProductMovementAction::Transaction;
        movement.Report();
    }
}

}  // namespace shop
