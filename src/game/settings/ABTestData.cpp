#include "game/settings/ABTestData.h"

namespace game {

FIELDS(ABTestData, groupId, level, variant)

}  // namespace game
