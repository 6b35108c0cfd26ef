#include "core/localization/Language.h"
#include "events/CompositeEventItem.h"
#include "events/calendar/DailyRewardEventPart.h"
#include "events/icons/UIEventNotification.h"
#include "game/TextUtils.h"

namespace events {

// The icon of a calendar: how long it is until the next page, or that one is there.
class UIDailyRewardEventNotifications : public UIEventNotification {
    REFLECTED(UIEventNotification)

    core::KeySheetPair localizationText;  // that one is there

protected:
    std::string GetTimeLeftText() const override {
        const auto* event = dynamic_cast<const CompositeEventItem*>(&Item());
        const auto* calendar = event ? event->GetPart<DailyRewardEventPart>() : nullptr;
        if (!calendar) {
            return UIEventNotification::GetTimeLeftText();
        }
        return calendar->HasPage()
                   ? localizationText.ToString()
                   : game::TextUtils::SecondsToText(calendar->GetSecondsToNextReward());
    }
};

FIELDS(UIDailyRewardEventNotifications, localizationText)

}  // namespace events
