/*
 * Reports purchases for real money in three steps: what led to the offer, the sending of the
 * payment and its result. SetPurchase fills what the last two share, and Previous and OfferSegment
 * add what an offer has beyond an ordinary product. The steps are linked by the internal
 * transaction id, which SendTransaction generates and the other two handlers ask for by product
 * key. A result makes two events, one for the transaction and one for the purchase.
 */
#include <algorithm>

#include "analytics/AnalyticsConstants.h"
#include "analytics/DTOBuyIap.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "shop/offers/SpecialOffersController.h"
#include "shop/offers/StoreSpecialOffer.h"
#include "shop/purchases/IAPInternal.h"
#include "shop/purchases/IapController.h"
#include "statistics/backoffice/OstrelBackofficeAnalyticsController.h"

namespace statistics {

using shop::IAPInternal;
using shop::IAPProduct;

// What an offer takes the place of; null when it is none.
static const IAPProduct* Previous(const IAPProduct& product) {
    // Both are needed: the product must be an offer and must name what it replaces. Callers take
    // null as "no offer" and leave out the fields that compare the two.
    return product.IsOfferProduct && !product.PreviousKey.empty()
               ? shop::IapController::Instance()->ProductsStorage.GetItemByProductKey(
                     product.PreviousKey)
               : nullptr;
}

// For whom the offer is by which the product is sold.
static std::string OfferSegment(const IAPProduct& product) {
    auto* offers = shop::SpecialOffersController::Instance();
    if (!offers) {
        return "";
    }
    // Kept in a variable, because the iterator found below points into it.
    const auto sold = offers->GetSpecialOffersProducts();
    const auto offer =
        std::ranges::find(sold, product.Key, &shop::ISpecialOfferProduct::GetProductKey);
    // Only advanced store offers have a segment. A product without an offer, or with one of
    // another class, gives an empty text, as does a missing controller.
    const auto* advanced =
        offer == sold.end() ? nullptr : dynamic_cast<shop::AdvancedStoreSpecialOffer*>(*offer);
    return advanced ? advanced->CurrentSegmentOfferID() : "";
}

// "Coins_500|BoosterHammer_2"
static std::string Contents(const IAPProduct& product) {
    std::vector<std::string> parts;
    // The parts keep the order of the pack, each with its name before its count.
    for (const game::Product& part : product.ProductsPack->Products()) {
        parts.push_back(engine::Format("{0}_{1}", part.Source()->ProductName(), part.Count()));
    }
    return engine::Join(parts, "|");
}

// What the beginning and the end of a purchase both say.
static void SetPurchase(EventParams& event, const IAPProduct& product) {
    event.Set({{"deposit_amount", product.GetPrice()},
               {"deposit_currency", product.GetIsoCurrencyCode()},
               {"offer_id", product.Key},
               {"receive_amount_1", product.GetTotalCoinsValue()}});
    event.SetAttribute(8, analytics::AnalyticsConstants::GS_PARAM_PRICE_IN_USD, product.PriceUSD);
    if (const IAPProduct* previous = Previous(product)) {
        // The bonus is how many more coins the offer holds than the product it replaces: 1500
        // against 1000 gives 500. For an ordinary product neither field is set here.
        event.Set(
            {{"bonus_amount_1", product.GetTotalCoinsValue() - previous->GetTotalCoinsValue()},
             {"offer_segment_id", OfferSegment(product)}});
    }
}

void OstrelBackofficeAnalyticsController::DepositTrigger(const IAPProduct& product,
                                                         const std::string& triggerType,
                                                         int triggerTypeId,
                                                         const std::string& player_location) {
    EventParams event = NewEvent(DepositTriggerEventParams);
    // Asks for the id by product key and doesn't generate one; that is left to SendTransaction.
    // The trigger is named by the product's key too.
    event.Set({{"internal_transaction_id", IAPInternal::GetInternalId(product.Key)},
               {"trigger_id", product.Key},
               {"trigger_type", triggerType},
               {"trigger_type_id", std::to_string(triggerTypeId)},
               {"player_location", player_location},
               {"item_name", Contents(product)}});
    Add(std::move(event));
}

void OstrelBackofficeAnalyticsController::SendTransaction(const IAPProduct& product) {
    EventParams event = NewEvent(SendTransactionEventParams);
    SetPurchase(event, product);
    SetTestGroup(event);
    // The one place here where an id is generated. ResultTransaction asks for it with the same
    // product key, so this key must stay the same in both.
    event.Set({{"internal_transaction_id", IAPInternal::GenerateInternalId(product.Key)},
               {"payment_method_id",
                shop::IapController::Instance()->PaymentSystem->GetPaymentMethodId()}});
    // The price of the replaced product, to set beside deposit_amount, which is the price of the
    // offer.
    if (const IAPProduct* previous = Previous(product)) {
        event.Set({{"original_offer_amount", previous->GetPrice()}});
    }
    Add(std::move(event));
}

void OstrelBackofficeAnalyticsController::ResultTransaction(const analytics::DTOBuyIap& data,
                                                            shop::TXN_RESULT result,
                                                            const std::string&,
                                                            const std::string& paymentId,
                                                            bool test) {
    // Test purchases leave before either event is built, so they don't reach the back office at
    // all.
    if (test) {
        return;
    }
    const IAPProduct& product = *data.iapProduct;
    const game::PlayedLevel& level = game::Place::Level();
    EventParams event = NewEvent(TransactionResultEventParams);
    SetPurchase(event, product);
    SetTestGroup(event);
    event.Set({{"internal_transaction_id", IAPInternal::GetInternalId(product.Key)},
               {"external_transaction_id", paymentId},
               {"transaction_status_id", result}});
    // The level number is asked of LevelLines by key and type and not taken from the place. As
    // elsewhere, the id is the slot's name and the value is 0.
    event.SetAttribute(9,
                       match3Internal.GetInternalId(
                           level.type, level.key,
                           game::LevelLines::Instance()->GetMatch3Level(level.key, level.type)),
                       0);
    Add(std::move(event));

    // A fresh event, since the first has been moved away. Its price and transaction id come from
    // the purchase data, so internal_transaction_id is filled from another source here than in the
    // event before.
    EventParams purchase = NewEvent(PurchaseEventParams);
    purchase.Set({{"deposit_amount", data.price},
                  {"offer_id", product.Key},
                  {"internal_transaction_id", data.transactionId}});
    Add(std::move(purchase));
}

}  // namespace statistics
