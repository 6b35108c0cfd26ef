#include "assets/text/TextUtils.h"
#include "core/localization/Language.h"
#include "events/CompositeEventItem.h"
#include "events/calendar/DailyRewardEventPart.h"
#include "events/icons/UIEventNotification.h"

namespace events {

// The icon of a calendar: how long it is until the next page, or that one waits.
class UIDailyRewardEventNotifications : public UIEventNotification {
    REFLECTED(UIEventNotification)

    core::KeySheetPair localizationText;  // that one waits

    void UpdateTimerText() override {
        const bool isOver = GetSecondsLeft() < 1;
        UIEventNotification::UpdateTimerText();
        if (isOver) {
            return;  // the icon is gone
        }
        const auto* event = dynamic_cast<CompositeEventItem*>(&Item());
        const auto* calendar = event ? event->GetPart<DailyRewardEventPart>() : nullptr;
        if (calendar) {
            const std::int64_t seconds = calendar->GetSecondsToNextReward();
            timerTextElement->SetText(seconds == 0 ? localizationText.ToString()
                                                   : assets::TextUtils::SecondsToText(seconds));
        }
    }
};

FIELDS(UIDailyRewardEventNotifications, localizationText)

}  // namespace events
