/*
 * Passes account changes, player steps and purchases on to an attribution kit. OnStart makes the
 * kit and gives it the settings; after that, analytics callbacks become moments, TrackEvents picks
 * the configured events that are ready for such a moment, and TrackEvent sends them. Purchases
 * also go out through a call of their own. Without a kit nothing is sent.
 */
#include "statistics/attribution/AttributionController.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOBank.h"
#include "analytics/DTOBuyIap.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "sdk/account/KorvaneIdTracker.h"
#include "settings/GeneralSettings.h"
#include "shop/purchases/IAPProduct.h"
#include "shop/purchases/IPaymentHandler.h"
#include "shop/store/StoreLink.h"
#include "statistics/attribution/AttributionEventSettings.h"

namespace statistics {

using sdk::KorvaneIdTracker;
using Occasion = PlayerStep::Occasion;

FIELDS(AttributionController)
FIELDS(AttributionEventSettings, trackerKey, iosAppId, androidAppId, amazonAppId, events)

void AttributionController::WhenCreated() {
    engine::World::Current().KeepAcrossScenes(Object());
    analytics::AnalyticsController::AddHandler(this);
}

void AttributionController::OnStart() {
    // Make is a null pointer where no build has set it. The kit then stays null, and the account
    // subscription below is never reached.
    kit = AttributionKit::Make ? AttributionKit::Make() : nullptr;
    if (!kit) {
        return;
    }
    const auto& settings = core::Settings::Get<AttributionEventSettings>();
    // The kit gets its key and store address before Start, and Start comes before the first
    // account id can be told.
    kit->Initialize(settings.trackerKey, shop::StoreLink(settings.androidAppId, settings.iosAppId,
                                                         settings.amazonAppId));
    kit->Start();
    LogEnable = core::Settings::Get<settings::GeneralSettings>().DebugMode();
    // TellAccount uses the kit without a test, so it is subscribed only after a kit exists.
    KorvaneIdTracker::Changed.Add(this, &AttributionController::TellAccount);
}

void AttributionController::TellAccount() {
    const sdk::AccountPtr& account = KorvaneIdTracker::CurrentAccount();
    // Both ids go into one text, split by a comma: 12 and 34 become "12,34".
    kit->SetCustomerUserId(engine::Format("{0},{1}", account->Id(), account->InternalUserId()));
}

// --- the steps of a player's life

void AttributionController::TrackEvents(const PlayerStep::Moment& now) {
    for (const auto& event :
         ReadySteps(core::Settings::Get<AttributionEventSettings>().events, now)) {
        TrackEvent(*event, event->EventParameters(now));
    }
}

void AttributionController::TrackEvent(const AttributionEvent& event,
                                       const AttributionKit::Parameters& parameters) {
    // Events can arrive before OnStart has made the kit, as the handler is added in WhenCreated;
    // those are dropped here.
    if (!kit || !event.IsNews()) {
        return;
    }
    kit->SendEvent(event.id, parameters);
    // Only events marked for saving leave their saveId in the tracker data.
    if (event.shouldBeSaved) {
        game::Saved<game::TrackerData>().AddEvent(event.saveId);
    }
    if (LogEnable) {
        std::string text = engine::Format("[ATTRIBUTION]: {0}\n", event.id);
        for (const auto& [name, value] : parameters) {
            text += engine::Format("{0} : {1}\n", name, value);
        }
        engine::Log::Info("{0}", text);
    }
}

void AttributionController::SessionTime(int seconds) {
    TrackEvents({.occasion = Occasion::LastSession, .seconds = seconds});
}

void AttributionController::BankOpen(const analytics::DTOBankOpen& bank) {
    TrackEvents({.occasion = Occasion::BankOpened, .openType = bank.isAuto});
}

void AttributionController::ResultTransaction(const analytics::DTOBuyIap& data,
                                              shop::TXN_RESULT result,
                                              const std::string& purchaseName,
                                              const std::string& paymentId, bool) {
    // Results other than Authorized, or without a product, count neither as a step nor as revenue.
    if (result != shop::TXN_RESULT::Authorized || !data.iapProduct || !kit) {
        return;
    }
    TrackEvents({Occasion::Purchase});
    const shop::IAPProduct& product = *data.iapProduct;
    // The quantity is the number of coins in the product, not how many products were bought.
    kit->SendPurchase({.contentId = purchaseName,
                       .contentType = data.sourceId,
                       .revenue = engine::NumberText(product.GetPrice()),
                       .currency = product.GetIsoCurrencyCode(),
                       .orderId = paymentId,
                       .quantity = std::to_string(product.GetTotalCoinsValue())});
}

}  // namespace statistics
