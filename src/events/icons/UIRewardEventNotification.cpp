/*
 * Hides an event's icon on the timer's tick as soon as its RewardPart is no longer available; for
 * an event without that part the tick changes nothing.
 */
#include "events/icons/UIRewardEventNotification.h"

#include "events/CompositeEventItem.h"
#include "events/parts/RewardPart.h"

namespace events {

FIELDS(UIRewardEventNotification)

void UIRewardEventNotification::UpdateTimerText() {
    const auto* event = dynamic_cast<CompositeEventItem*>(&Item());
    const RewardPart* gifts = event ? event->GetPart<RewardPart>() : nullptr;
    if (gifts) {
        UIEventNotification::UpdateTimerText();
        if (!gifts->IsAvailable()) {
            Object().SetActive(false);
        }
    }
}

}  // namespace events
