#pragma once

#include "engine/scene/Component.h"
#include "statistics/facebook/FacebookEvent.h"
#include "statistics/steps/StepTeller.h"

namespace statistics {

// Tells the friends' network what players buy, and the steps in its settings. It writes down
// nothing of what it has told: a step that another kit has under the same `saveId` ends with that
// one's.
class FacebookController : public engine::Component,
                           public StepTeller,
                           public analytics::IBaseAnalyticsHandler {
    REFLECTED(engine::Component)

    void WhenCreated() override;
    void ResultTransaction(const analytics::DTOBuyIap& data, shop::TXN_RESULT result,
                           const std::string& purchaseName, const std::string& paymentId,
                           bool test) override;

protected:
    void TrackEvents(const PlayerStep::Moment& now) override;
};

}  // namespace statistics
