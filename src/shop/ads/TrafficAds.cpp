/*
 * Passes the player's account and purchases on to an ad network. Init() subscribes to two sources:
 * analytics, which hands over the results of purchases, and the account tracker, which signals a
 * change. Each event goes straight to the object that Network() gives. Nothing is kept here for
 * later, so an event that comes while there is none is dropped.
 */
#include "analytics/AnalyticsController.h"
#include "analytics/DTOBuyIap.h"
#include "game/ads/AdvertisementProvider.h"
#include "sdk/account/KorvaneIdTracker.h"
#include "shop/purchases/IAPMobileProduct.h"
#include "shop/purchases/IPaymentHandler.h"

namespace shop {

// A network that also wants to know who plays, and what they buy.
class TrafficAds : public game::NetworkAds, public analytics::IIAPHandler {
    REFLECTED(game::NetworkAds)

    void Init() override {
        // The base goes first, since both subscriptions below lead to calls that use Network().
        NetworkAds::Init();
        analytics::AnalyticsController::AddHandler(this);
        sdk::KorvaneIdTracker::Changed.Add(this, &TrafficAds::TellAccount);
    }
    void Cache(const std::string& placement) override {
        if (game::VideoNetwork* network = Network()) {
            network->Cache(placement);
        }
    }
    void ResultTransaction(const analytics::DTOBuyIap& data, TXN_RESULT result, const std::string&,
                           const std::string&, bool) override {
        const auto* product = dynamic_cast<const IAPMobileProduct*>(data.iapProduct);
        // Only an authorized purchase with store data is passed on. The cast above gives null for
        // a missing product and for one of another kind, so those end here too.
        if (game::VideoNetwork* network = Network();
            network && product && product->MobileProductData && result == TXN_RESULT::Authorized) {
            network->ReportPurchase(product->MobileProductData->storeSpecificId,
                                    product->GetPrice(), product->GetIsoCurrencyCode());
        }
    }

protected:
    const char* NetworkName() const override { return "Traffic"; }

private:
    void TellAccount() {
        if (game::VideoNetwork* network = Network()) {
            network->SetUserId(std::to_string(sdk::KorvaneIdTracker::CurrentAccount()->Id()));
        }
    }
};

FIELDS(TrafficAds)

}  // namespace shop
