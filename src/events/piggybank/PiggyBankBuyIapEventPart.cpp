#include "events/piggybank/PiggyBankBuyIapEventPart.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOPiggyBank.h"
#include "analytics/Handlers.h"
#include "core/util/EventManager.h"
#include "core/util/Settings.h"
#include "engine/data/FieldText.h"
#include "game/purchases/IAPHistory.h"
#include "shop/Bank.h"
#include "shop/offers/SpecialOffersController.h"
#include "shop/purchases/IAPSettings.h"
#include "shop/purchases/IapController.h"
#include "shop/purchases/SpecialOfferProductData.h"

namespace events {

using shop::IapController;
using shop::IAPProduct;
using shop::TXN_RESULT;

FIELDS(PiggyBankBuyIapEventPart, buySourceTypeId, buySourceId)

void PiggyBankBuyIapEventPart::OnInit() {
    core::EventManager::AddHandler(this);
}

void PiggyBankBuyIapEventPart::OnDisable() {
    core::EventManager::RemoveHandler(this);
}

PiggyBankEventItem& PiggyBankBuyIapEventPart::PiggyBank() const {
    return dynamic_cast<PiggyBankEventItem&>(*EventItem);
}

// --- what is sold

std::size_t PiggyBankBuyIapEventPart::Number() const {
    const auto parts = PiggyBank().GetParts<PiggyBankBuyIapEventPart>();
    return std::ranges::find(parts, this) - parts.begin();
}

const PiggyBankBalance* PiggyBankBuyIapEventPart::CurrentBalance() const {
    const PiggyBankSegment* segment = PiggyBank().GetCurrentSegment();
    return segment && Number() < segment->balance.size() ? &segment->balance[Number()] : nullptr;
}

IAPProduct* PiggyBankBuyIapEventPart::IapProduct() const {
    const PiggyBankBalance* tier = CurrentBalance();
    return tier ? IapController::FindOfferProduct(tier->m_IapProductKey) : nullptr;
}

bool PiggyBankBuyIapEventPart::IsActive() const {
    const PiggyBankBalance* tier = CurrentBalance();
    const int coins = PiggyBank().Balance();
    return tier && tier->m_StartValue <= coins && coins <= tier->m_Max;
}

int PiggyBankBuyIapEventPart::GetReward() const {
    return PiggyBank().Balance();
}

// The next time that its event runs has a jar of its own.
int PiggyBankBuyIapEventPart::Version() const {
    constexpr std::int64_t Minute = 60;
    return static_cast<int>(EventItem->StartDate() / Minute);
}

bool PiggyBankBuyIapEventPart::Sells(const IAPProduct& product) const {
    return product.OfferVersion == Version() &&
           std::ranges::any_of(PiggyBank().m_Segments, [&](const auto& segment) {
               return Number() < segment->balance.size() &&
                      segment->balance[Number()].m_IapProductKey == product.Key;
           });
}

// --- a purchase

void PiggyBankBuyIapEventPart::BuyIapProduct() {
    IAPProduct* product = IapProduct();
    IapController* purchases = IapController::Instance();
    if (!product || !IsReadyToBuy()) {
        return;
    }
    const auto parts = PiggyBank().GetParts<PiggyBankBuyIapEventPart>();
    if (std::ranges::any_of(parts, [&](const PiggyBankBuyIapEventPart* part) {
            const IAPProduct* other = part->IapProduct();
            return other && purchases->IsBeingBought(*other);
        })) {
        return IapController::SayThatItIsOnItsWay();  // those coins are sold already
    }
    product->ProductsPack =
        core::Settings::Get<shop::IAPSettings>().GetProductsPack({{"Coins", GetReward()}});
    product->OfferVersion = Version();
    purchases->SetSource({buySourceTypeId, buySourceId}, EventItem->id);
    purchases->MovementSourceTypeId = PiggyBank().ProductMovementSourceType;
    purchases->MovementSourceId = EventItem->id;
    purchases->BuyProductID(*product);
}

// The phone may end the game while its owner pays.
void PiggyBankBuyIapEventPart::SendTransaction(IAPProduct& product) {
    if (Sells(product)) {
        isBeforeDepositor = game::IAPHistory::Saved().IsDepositor();
        shop::SpecialOfferProductData paid(product);
        shop::IAPProductsStorage::SaveOfferProduct(paid);
    }
}

void PiggyBankBuyIapEventPart::ResultTransaction(IAPProduct* product, TXN_RESULT result,
                                                 const std::string&, const std::string&, bool) {
    if (!product || !Sells(*product)) {
        return;
    }
    const int before = PiggyBank().Balance();
    if (result == TXN_RESULT::Authorized) {
        PiggyBank().TakeOut(product->GetTotalCoinsValue());
    }
    Report(*product, result, before);
    if (result == TXN_RESULT::Authorized) {
        PiggyBank().IsPopupAutoShown = false;
    }
    OnBuyIap(result);
}

bool PiggyBankBuyIapEventPart::IsOfferAvailable() {
    auto* offers = shop::SpecialOffersController::Instance();
    return offers && offers->GetTimedOffer();
}

void PiggyBankBuyIapEventPart::Report(const IAPProduct& product, TXN_RESULT result,
                                      int before) const {
    const PiggyBankSegment* segment = PiggyBank().GetCurrentSegment();
    const bool isBought = result == TXN_RESULT::Authorized;
    analytics::DTOPiggyBankPurchase report{
        .price = product.PriceUSD,
        .type = EventItem->id + " " + (segment ? segment->id : ""),
        .progress = before,
        .timeToEnd = EventItem->GetSecondsLeft(),
        .isAuto = PiggyBank().IsPopupAutoShown,
        .result = engine::NameOf(result),
        .newDepositor = isBought && !isBeforeDepositor,
        .specialOfferAvailable = IsOfferAvailable()};
    analytics::AnalyticsController::Call(&analytics::IPiggyBankHandler::PiggyBankPurchase, report);
}

// --- two ways to sell it

// From the least on, all that is in it.
class PiggyBankBuyIapFromMinToMaxEventPart : public PiggyBankBuyIapEventPart {
    REFLECTED(PiggyBankBuyIapEventPart)

    bool IsReadyToBuy() const override {
        return IsActive() && PiggyBank().Balance() >= CurrentBalance()->m_Min;
    }
};

// At any time, and always the least.
class PiggyBankBuyIapOnlyMinEventPart : public PiggyBankBuyIapEventPart {
    REFLECTED(PiggyBankBuyIapEventPart)

    bool IsReadyToBuy() const override { return IsActive(); }
    int GetReward() const override { return CurrentBalance()->m_Min; }
};

FIELDS(PiggyBankBuyIapFromMinToMaxEventPart)
FIELDS(PiggyBankBuyIapOnlyMinEventPart)

}  // namespace events
