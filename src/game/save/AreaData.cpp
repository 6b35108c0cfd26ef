#include "game/save/AreaData.h"

namespace game {

FIELDS(AreaData::SAreaData, unlocked, key)
FIELDS(AreaData, areas)

}  // namespace game
