/*
 * Offers and packs that are paid for in coins. Both kinds of Use go the same way: turn back if
 * sold out, take the coins, hand out the products, note the sale in the purchase history, save,
 * report, and have the controller update. Whether something is sold out is read from that history
 * by id and version, so it outlasts the objects.
 */
#include "shop/offers/GameSpecialOffer.h"

#include "analytics/AnalyticsController.h"
#include "core/util/Settings.h"
#include "game/Purse.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/StorageController.h"
#include "settings/GeneralSettings.h"
#include "shop/Bank.h"
#include "shop/offers/BankReports.h"
#include "shop/offers/SpecialOffersController.h"
#include "shop/purchases/UIThanksForPurchasePopup.h"
#include "ui/windows/UIMainController.h"

namespace shop {

using game::IAPHistory;

static void Save() {
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

// Who hasn't enough finds the offer again behind the bank.
static bool TryPay(int price, SpecialOffer& offer) {
    // On success the coins are already gone, so the caller must go on to hand out the products.
    if (game::Purse::Instance()->TrySubstractCurrency(price, core::SoftCurrencyType::Coins)) {
        return true;
    }
    // The callback takes the id instead of the offer, which may no longer exist when it runs. If
    // the id leads to nothing by then, nothing is shown.
    Bank::Visit({}, offer.Id(), [id = offer.Id()] {
        SpecialOffersController& offers = *SpecialOffersController::Instance();
        if (SpecialOffer* again = offers.GetByKey(id)) {
            offers.ShowSpecialOffer(*again);
        }
    });
    return false;
}

// --- whole offers

void GameSpecialOffer::InitByJSON(const engine::Json& json) {
    SpecialOffer::InitByJSON(json);
    PreviousPrice = static_cast<int>(json["previousPrice"].Whole());
    Price = static_cast<int>(json["price"].Whole());
}

// Seeing it is one thing, and begins its time; this is the other.
static std::string EndOf(const std::string& id) {
    // An offer "a" is noted as "a" when seen and as "a_end" when bought, so seeing it doesn't sell
    // it out.
    return id + "_end";
}

bool GameSpecialOffer::IsSoldOut() const {
    return IAPHistory::Saved().IsOfferViewed(EndOf(Id()), OfferVersion);
}

void GameSpecialOffer::End() {
    IAPHistory::Saved().AddOfferView(EndOf(Id()), OfferVersion);
    Save();
}

void GameSpecialOffer::Use() {
    // The order matters: TryPay takes coins, so it must not be reached for an offer that is sold
    // out.
    if (IsSoldOut() || !TryPay(Price, *this)) {
        return;  // two taps buy it once
    }
    ProductsPack().Use();
    // Comes after the products so that one save holds both them and the end of the offer.
    End();
    if (!core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
        analytics::AnalyticsController::Call(&analytics::IIAPHandler::SpecialOfferPurchase, *this);
    }
    SpecialOffersController::Instance()->UpdateAfterPurchase();
}

// --- packs

void GameSpecialOfferMiniPack::InitByJSON(const engine::Json& json) {
    SpecialOfferMiniPack::InitByJSON(json);
    // A pack has its price under "amount", a whole offer under "price".
    Price = static_cast<int>(json["amount"].Whole());
}

bool GameSpecialOfferMiniPack::IsSoldOut() const {
    return IAPHistory::Saved().IsOfferViewed(Id(), OfferVersion());
}

void GameSpecialOfferMiniPack::Use() {
    // The parent is passed on, so the way back from the bank leads to the whole offer and not to
    // the single pack.
    if (IsSoldOut() || !TryPay(Price, *parent)) {
        return;
    }
    ProductsPack().Use();
    // The plain id is enough here, since IsSoldOut of a pack looks for just that. It has to be
    // noted before PackOfOffer below, which counts the packs sold so far.
    IAPHistory::Saved().AddOfferView(Id(), OfferVersion());
    Save();
    if (auto* thanks = ui::Window<UIThanksForPurchasePopup>()) {
        thanks->ShowTransactionResult(ProductsPack());
    }
    BankReports::Given(ProductsPack(), *parent, Price);
    // Coins were paid and no money, so this can't make a new depositor.
    BankReports::PackOfOffer(*this, GetPurchaseName(), static_cast<float>(Price), false,
                             parent->GetSecondsLeft());
    SpecialOffersController::Instance()->UpdateAfterPurchase();
}

}  // namespace shop
