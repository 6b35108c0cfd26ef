#pragma once

#include <string>
#include <vector>

#include "events/BaseEventPart.h"
#include "shop/Bank.h"
#include "shop/purchases/IPaymentHandler.h"

namespace events {

// A product that an event sells for money, by its key in AdditionalStoreProductsData.
struct IapProductInfo : shop::PurchaseSource {
    REFLECTED(shop::PurchaseSource)
    std::string iapProductKey;
};

// Sells one product for money, from the event's own window. It only says which: whoever has paid
// gets it from the shop, also when the event is long over. An ISegmentedEventItem sells the product
// that is named like the player's group.
//
//     - BuyIapEventPart iapProductKey night_picnic, buySourceTypeId Location 4, buySourceId
//     NightPicnic 8
class BuyIapEventPart : public EventPart, public shop::IPaymentHandler {
    REFLECTED(EventPart)

    std::string iapProductKey;
    core::IntConstant buySourceTypeId;
    core::IntConstant buySourceId;

    // What came of a purchase, whatever it was.
    engine::Event<shop::IAPProduct*, shop::TXN_RESULT> OnBuyIap;

    // One that has several counts them from 0.
    shop::IAPProduct* GetIapProduct(int number = 0) const;  // null: the store has no such thing
    virtual void BuyIapProduct(int number = 0);
    virtual bool IsSoldOut(int number = 0) const;  // bought since the event began

    void OnInit() override;
    void OnDisable() override;
    void ResultTransaction(shop::IAPProduct* product, shop::TXN_RESULT result,
                           const std::string& purchaseName, const std::string& paymentId,
                           bool test) override;

protected:
    virtual std::vector<IapProductInfo> Sold() const;
    virtual std::int64_t SoldSince() const;  // what was bought earlier counts no more
    IapProductInfo GetInfo(int number) const;
    bool IsBought(const IapProductInfo& info) const;
};

}  // namespace events
