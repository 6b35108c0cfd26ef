#include "events/CompositeEventItem.h"
#include "events/EventController.h"

namespace events {

// A button of an event's window ends it.
class EndEventItem : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIEventWindow> eventWindow;

    void EndEvent() {
        if (eventWindow && eventWindow->Item()) {
            EventController::Instance()->EndNow(*eventWindow->Item());
        }
    }
};

FIELDS(EndEventItem, eventWindow)
METHODS(EndEventItem, EndEvent)

}  // namespace events
