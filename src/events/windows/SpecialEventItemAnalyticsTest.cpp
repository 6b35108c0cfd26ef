#include "analytics/AnalyticsController.h"
#include "analytics/DTOSpecialEventOpen.h"
#include "analytics/DTOSpecialEventShowUp.h"
#include "events/shops/ShopEventItem.h"

namespace events {

// Reports that a window of an event is seen for the first time.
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

// The same of a shop, and how many levels the player has won since it opened.
class AnalyticsSpecialEventOpen : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIEventWindow> eventWindow;

    void WhenStarted() override {
        const auto* event =
            dynamic_cast<ShopEventItem*>(eventWindow ? eventWindow->Item() : nullptr);
        if (event) {
            analytics::AnalyticsController::Call(&analytics::ISpecialEventHandler::SpecialEventOpen,
                                                 {.eventName = event->id,
                                                  .timeToEnd = event->GetSecondsLeft(),
                                                  .eventLevelId = event->LevelsSinceStart()});
        }
    }
};

FIELDS(SpecialEventItemAnalyticsTest, eventWindow)
FIELDS(AnalyticsSpecialEventOpen, eventWindow)

}  // namespace events
