#include "events/BaseEventPart.h"

namespace events {

FIELDS(BaseEventPart)
FIELDS(EventPart)

}  // namespace events
