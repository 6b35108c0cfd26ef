#include "events/EventSource.h"

#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/parts/AdditionalCurrencyTaskLogic.h"

namespace events {

FIELDS(EventSource, eventID, priority, moreOf)

bool EventSource::IsOfUse() const {
    auto* event = EventController::Find<CompositeEventItem>(moreOf);
    const auto* pays = event ? event->GetPart<AdditionalCurrencyTaskLogic>() : nullptr;
    return moreOf.empty() || (pays && event->IsAvailableAndInited() && pays->IsActive());
}

void EventSource::DoAction(int count) {
    if (auto* events = EventController::Instance()) {
        events->StartLocally(eventID, count, priority);
    }
}

}  // namespace events
