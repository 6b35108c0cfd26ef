#pragma once

#include <memory>

#include "engine/scene/Component.h"
#include "statistics/attribution/AttributionEvent.h"
#include "statistics/steps/StepTeller.h"

namespace statistics {

// Tells the attribution kit who plays, what they buy, and the steps in its settings.
class AttributionController : public engine::Component,
                              public StepTeller,
                              public analytics::IBaseAnalyticsHandler,
                              public analytics::IBankHandler,
                              public analytics::ISessionHandler {
    REFLECTED(engine::Component)

    void WhenCreated() override;
    void OnStart() override;

    void SessionTime(int seconds) override;
    void BankOpen(const analytics::DTOBankOpen& bank) override;
    void ResultTransaction(const analytics::DTOBuyIap& data, shop::TXN_RESULT result,
                           const std::string& purchaseName, const std::string& paymentId,
                           bool test) override;

protected:
    void TrackEvents(const PlayerStep::Moment& now) override;

private:
    void TellAccount();
    void TrackEvent(const AttributionEvent& event, const AttributionKit::Parameters& parameters);

    std::unique_ptr<AttributionKit> kit;  // null before the game's start, and where there is none
};

}  // namespace statistics
