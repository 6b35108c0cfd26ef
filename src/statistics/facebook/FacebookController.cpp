/*
 * Hands purchases and due steps on to Facebook's app events. An authorized purchase first goes to
 * the steps that wait for one and then out as a purchase of its own; other results are passed
 * over.
 */
#include "statistics/facebook/FacebookController.h"

#include "account/FacebookActions.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTOBuyIap.h"
#include "core/util/Settings.h"
#include "engine/scene/World.h"
#include "shop/purchases/IAPProduct.h"
#include "shop/purchases/IPaymentHandler.h"

namespace statistics {

using account::FacebookActions;

FIELDS(FacebookController)

void FacebookController::WhenCreated() {
    // The analytics are given a pointer to this object, so it has to outlive the scene it was
    // created in.
    engine::World::Current().KeepAcrossScenes(Object());
    analytics::AnalyticsController::AddHandler(this);
}

void FacebookController::TrackEvents(const PlayerStep::Moment& now) {
    for (const auto& event : ReadySteps(core::Settings::Get<FacebookEventSettings>().events, now)) {
        if (event->IsNews()) {
            FacebookActions::LogAppEvent(event->id);
        }
    }
}

void FacebookController::ResultTransaction(const analytics::DTOBuyIap& data,
                                           shop::TXN_RESULT result, const std::string&,
                                           const std::string&, bool) {
    if (result == shop::TXN_RESULT::Authorized && data.iapProduct) {
        TrackEvents({PlayerStep::Occasion::Purchase});
        // The price in dollars is sent, whatever the player paid in, to fit the currency named
        // beside it.
        FacebookActions::LogPurchase(
            data.iapProduct->PriceUSD, "USD",
            engine::Json::Object({{"fb_content_id", data.iapProduct->Key}}));
    }
}

}  // namespace statistics
