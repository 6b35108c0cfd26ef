#include "events/CompositeEventItem.h"
#include "events/EventController.h"

namespace events {

// Its event ends with the first update after its time, whoever brings it up to date.
class EndEventByUpdateEventPart : public EventPart {
    REFLECTED(EventPart)

    void OnInit() override {}
    void UpdateEvent() override {
        if (EventItem->IsEventEnd()) {
            EventController::Instance()->EndOnce(*EventItem);
        }
    }
};

FIELDS(EndEventByUpdateEventPart)

}  // namespace events
