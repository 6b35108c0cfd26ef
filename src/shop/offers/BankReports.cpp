/*
 * Collects what is known of the player, the bank and an offer into report objects and passes them
 * to the analytics handlers. Reports on the bank are built on FillBank, which itself starts with
 * Fill; those on a whole offer start with Fill and add the products shown. A pack's sale fills its
 * own report, and Given reports one product movement for each product. Much is read from
 * controllers and windows at the moment of the call, so the time of calling decides what is
 * reported.
 */
#include "shop/offers/BankReports.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOBank.h"
#include "assets/bundles/FullBundleVersion.h"
#include "core/util/Settings.h"
#include "engine/data/FieldText.h"
#include "game/LevelLines.h"
#include "game/products/DTOProduct.h"
#include "game/purchases/IAPHistory.h"
#include "settings/GeneralSettings.h"
#include "shop/bank/UIBankPopup.h"
#include "shop/offers/SpecialOfferSO.h"
#include "shop/offers/SpecialOffersController.h"
#include "shop/purchases/IapController.h"
#include "ui/windows/UIMainController.h"

namespace shop {

using analytics::AnalyticsController;
using analytics::IBankHandler;

// Both purchase reports send the result as one of these texts, so renaming an entry changes what
// statistics receive.
NAMES(TXN_RESULT, NoResult, Authorized, Refused, Canceled, Pending, Error)

// --- the player and the shop at this moment

static void Fill(analytics::DTOBankContext& report) {
    report.levelId = game::LevelLines::Instance()->GetMatch3Level();
    report.isClientDepositor = game::IAPHistory::Saved().IsDepositor();
    report.fullBundleVer = assets::FullBundleVersion();
    report.segments = SpecialOffersController::Instance()->GetActiveSegments();
}

// Takes the report of OpenMore as the base that the opening and the purchase share. The fields on
// a timed offer and on the bank window keep their defaults when there is no such offer or window.
static void FillBank(analytics::DTOBankOpenMore& report) {
    const IapController& purchases = *IapController::Instance();
    Fill(report);
    report.triggerSourceId = purchases.CurrentSourceTypeId();
    report.triggerId = purchases.CurrentItemId();
    if (const SpecialOffer* running = SpecialOffersController::Instance()->GetTimedOffer()) {
        report.specialOfferAvailable = true;
        report.timeToEnd = running->GetSecondsLeft();
    }
    if (const auto* bank = ui::MadeWindow<UIBankPopup>()) {
        report.isAuto = bank->OpenTypeName();
    }
}

// Read when the report is made, so the flag must still be as it was when the offer opened.
static bool IsAuto() {
    return !SpecialOffersController::Instance()->IsForceOpen;
}

// The products on the screen: the offer's own, and those of its packs that are still to be had.
static std::vector<std::string> ProductsOf(ISpecialOffer& offer) {
    std::vector<std::string> keys;
    auto add = [&keys](ISpecialOffer& one) {
        // An offer that is no product itself adds nothing, and a key already in the list is not
        // added twice.
        auto* product = dynamic_cast<ISpecialOfferProduct*>(&one);
        if (product && std::ranges::find(keys, product->GetProductKey()) == keys.end()) {
            keys.push_back(product->GetProductKey());
        }
    };
    // The offer itself goes in first, even when sold out. For pack b, just bought out of a, b and
    // c, the list is b, a, c: the loop below leaves b out as sold, and if it weren't sold, the
    // check for duplicates would.
    add(offer);
    auto* pack = dynamic_cast<IOfferMiniPack*>(&offer);
    // A pack leads to the offer it belongs to, a combined offer stands for itself, and for any
    // other offer this is null and the loop has nothing to go through.
    auto* whole = dynamic_cast<ICombinedSpecialOffer*>(pack ? &pack->ParrentOffer() : &offer);
    for (ISpecialOffer* one : whole ? whole->Packs() : std::vector<ISpecialOffer*>()) {
        if (!one->IsSoldOut()) {
            add(*one);
        }
    }
    return keys;
}

// --- what is reported

void BankReports::Visit() {
    // The one report here that checks for debug mode itself.
    if (!core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
        AnalyticsController::Call(&analytics::IIAPHandler::TrackBankPopupEvents);
    }
}

// Where the player came from, if there is no name for what he wanted.
static void FillOpening(analytics::DTOBankOpenMore& report) {
    // A purchase calls FillBank directly instead, so its triggerId may stay empty where an opening
    // falls back on the source.
    FillBank(report);
    if (report.triggerId.empty()) {
        report.triggerId = IapController::Instance()->CurrentSourceId();
    }
}

void BankReports::Open(const std::vector<std::string>& shownProducts) {
    analytics::DTOBankOpen report;
    FillOpening(report);
    report.offersShowed = shownProducts;
    AnalyticsController::Call(&IBankHandler::BankOpen, report);
}

void BankReports::OpenMore() {
    analytics::DTOBankOpenMore report;
    FillOpening(report);
    AnalyticsController::Call(&IBankHandler::BankOpenMore, report);
}

void BankReports::Purchase(const IAPProduct& product, TXN_RESULT result,
                           const std::string& purchaseName, bool isNewDepositor) {
    analytics::DTOBankPurchase report;
    FillBank(report);
    report.purchaseName = purchaseName;
    report.price = product.PriceUSD;
    const auto* bank = ui::MadeWindow<UIBankPopup>();
    // Without a bank window the purchase counts as made outside the full bank.
    report.isFullBank = bank && bank->IsAllVisible();
    report.result = engine::NameOf(result);
    report.isNewDepositor = isNewDepositor;
    AnalyticsController::Call(&IBankHandler::BankPurchase, report);
}

void BankReports::OfferPurchase(ISpecialOffer& offer, const IAPProduct& product, TXN_RESULT result,
                                const std::string& purchaseName, bool isNewDepositor,
                                int timeToEnd) {
    analytics::DTOOfferPurchase report;
    Fill(report);
    report.specialOffer = &offer;
    report.offersShowed = ProductsOf(offer);
    // Handed in by the caller, while ShowUp asks the offer itself.
    report.timeToEnd = timeToEnd;
    report.isAuto = IsAuto();
    report.purchaseName = purchaseName;
    report.price = product.PriceUSD;
    report.result = engine::NameOf(result);
    report.isNewDepositor = isNewDepositor;
    AnalyticsController::Call(&IBankHandler::BankOfferPurchase, report);
}

void BankReports::ShowUp(ISpecialOffer& offer) {
    analytics::DTOOfferShowUp report;
    Fill(report);
    report.specialOffer = &offer;
    report.offersShowed = ProductsOf(offer);
    report.timeToEnd = offer.GetSecondsLeft();
    report.isAuto = IsAuto();
    AnalyticsController::Call(&IBankHandler::BankOfferShowUp, report);
}

void BankReports::PackOfOffer(ISpecialOffer& pack, const std::string& purchaseName, float price,
                              bool isNewDepositor, int timeToEnd) {
    // The argument must be a pack: a cast to a reference throws std::bad_cast on any other offer.
    // The same goes for its parent further down, which must be a combined offer.
    ISpecialOffer& whole = dynamic_cast<IOfferMiniPack&>(pack).ParrentOffer();
    // An offer that gives nothing of its own on top has no progress to report.
    if (whole.ProductsPack().Products().empty()) {
        return;
    }
    analytics::DTOMultiofferPurchase report{
        .purchaseName = purchaseName,
        .price = price,
        .timeToEnd = timeToEnd,
        .isAuto = IsAuto(),
        .isNewDepositor = isNewDepositor,
        .levelId = game::LevelLines::Instance()->GetMatch3Level(),
        .fullBundleVer = assets::FullBundleVersion()};
    // The two lists run side by side, so entry i of one belongs to entry i of the other. With a
    // and c sold out of a, b and c, offersPurchased is true, false, true and progress grows by 2.
    // The sale must be recorded before this call, or the new pack is missing from the count.
    for (ISpecialOffer* one : dynamic_cast<ICombinedSpecialOffer&>(whole).Packs()) {
        report.offersShowed.push_back(one->GetPurchaseName());
        report.offersPurchased.push_back(one->IsSoldOut());
        report.progress += one->IsSoldOut();
    }
    AnalyticsController::Call(&analytics::IMultiofferHandler::MultiofferPurchase, report);
}

// The products should have been handed out before, as both callers in the offers do, because the
// balance is read here. The coins are not divided: a pack of three products for 100 coins makes
// three movements that each carry 100.
void BankReports::Given(game::ProductsPack& pack, const SpecialOffer& offer, int coins) {
    constexpr int BoughtInOffer = 8;
    constexpr int Park = 5;
    // May be null, in which case both texts for the source are empty.
    const SpecialOfferSO* look = SpecialOfferSO::Find(offer.AssetName);
    for (const game::Product& product : pack.Products()) {
        const game::ProductSource& source = *product.Source();
        auto movement =
            game::DTOProduct::Of({source.ProductId(), source.ProductName()}, product.Count(),
                                 source.GetProductBalance())
                .At(Park, "Location")
                .For(look ? look->buySourceId.key : "", look ? look->buySourceTypeId.key : "")
                .Costing(coins);
        movement.product_action_id = BoughtInOffer;
        movement.action = analytics::AnalyticsConstants::ProductMovementAction::Rewarded;
        movement.Report();
    }
}

}  // namespace shop
