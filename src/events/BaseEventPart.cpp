/*
 * Ties a part to its event first, so OnInit can use EventItem.
 */
#include "events/BaseEventPart.h"

#include "events/CompositeEventItem.h"

namespace events {

FIELDS(BaseEventPart)
FIELDS(EventPart)

void BaseEventPart::Init(CompositeEventItem& item) {
    EventItem = &item;
    OnInit();
}

}  // namespace events
