#pragma once

#include "core/util/GenericConstant.h"
#include "events/BaseEventPart.h"
#include "events/piggybank/PiggyBankEventItem.h"
#include "shop/purchases/IPaymentHandler.h"

namespace events {

// Sells what is in a jar, while that is between two numbers: its segments say which, and for how
// much. How many coins the player gets is settled when he begins to pay, and kept with the purchase
// until he has them.
class PiggyBankBuyIapEventPart : public EventPart, public shop::IPaymentHandler {
    REFLECTED(EventPart)

    core::IntConstant buySourceTypeId;
    core::IntConstant buySourceId;

    engine::Event<shop::TXN_RESULT> OnBuyIap;  // what came of a purchase

    const PiggyBankBalance* CurrentBalance() const;  // null when there is none for this player
    shop::IAPProduct* IapProduct() const;            // the same
    bool IsActive() const;
    virtual bool IsReadyToBuy() const { return false; }
    virtual int GetReward() const;  // coins

    static bool IsOfferAvailable();  // one that ends: statistics want to know

    // Nothing happens while it can't be bought.
    void BuyIapProduct();

    void OnInit() override;
    void OnDisable() override;
    void SendTransaction(shop::IAPProduct& product) override;
    void ResultTransaction(shop::IAPProduct* product, shop::TXN_RESULT result,
                           const std::string& purchaseName, const std::string& paymentId,
                           bool test) override;

protected:
    PiggyBankEventItem& PiggyBank() const;

private:
    std::size_t Number() const;  // among the parts of its event that sell
    int Version() const;
    bool Sells(const shop::IAPProduct& product) const;
    void Report(const shop::IAPProduct& product, shop::TXN_RESULT result, int before) const;

    bool isBeforeDepositor = false;  // before the purchase that goes on
};

}  // namespace events
