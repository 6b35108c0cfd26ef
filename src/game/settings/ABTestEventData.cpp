#include "game/settings/ABTestEventData.h"

namespace game {

FIELDS(ABTestEventData, id, ids)

}  // namespace game
