#include "events/BaseEventPart.h"
#include "events/CompositeEventItem.h"
#include "events/referrals/ReferralsController.h"

namespace events {

// Has the event's icon tell when a friend has earned the player a gift.
class ReferralsPart : public EventPart {
    REFLECTED(EventPart)

    void OnInit() override {
        ReferralsController::Instance().OnReferralsNotificationReceived.Add(
            this, &ReferralsPart::UpdateNotification);
    }
    void UpdateEvent() override { ReferralsController::Instance().LoadReferralsRequest(nullptr); }

    std::string Badge() const override {
        return ReferralsController::Instance().IsNewRewardAvalable ? "!" : "";
    }

private:
    void UpdateNotification(bool) { EventItem->OnUpdateEvent(); }
};

FIELDS(ReferralsPart)

}  // namespace events
