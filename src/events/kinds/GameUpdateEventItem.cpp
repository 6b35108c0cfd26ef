#include "events/SpecialEventItem.h"

namespace events {

// Tells what an update has brought. Its icon and its window may both be missing.
class GameUpdateEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)
};

FIELDS(GameUpdateEventItem)

}  // namespace events
