#include "events/EventSource.h"

#include "events/EventController.h"

namespace events {

FIELDS(EventSource, eventID, priority)

void EventSource::DoAction(int count) {
    if (auto* events = EventController::Instance()) {
        events->StartLocally(eventID, count, priority);
    }
}

}  // namespace events
