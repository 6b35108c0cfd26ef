#include "analytics/AnalyticsController.h"
#include "analytics/DTOSpecialEventShowUp.h"
#include "events/CompositeEventItem.h"

namespace events {

// Reports that a window of an event is seen for the first time.
// Awaits ShopEventItem: beside it AnalyticsSpecialEventOpen, which reports once after the start
// that a shop event's window was open, and how many levels the player has won since the event
// began.
class SpecialEventItemAnalyticsTest : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIEventWindow> eventWindow;

    void WhenStarted() override {
        CompositeEventItem* event = eventWindow ? eventWindow->Item() : nullptr;
        if (event) {
            analytics::AnalyticsController::Call(
                &analytics::ISpecialEventHandler::SpecialEventShowUp,
                {.eventName = event->id, .timeToEnd = event->GetSecondsLeft()});
        }
    }
};

FIELDS(SpecialEventItemAnalyticsTest, eventWindow)

}  // namespace events
