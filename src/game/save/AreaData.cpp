#include "game/save/AreaData.h"

#include "game/save/SavePart.h"

namespace game {

FIELDS(AreaData::SAreaData, unlocked, key)
FIELDS(AreaData, areas)

static const SavePart<AreaData> areaData("areaData");

}  // namespace game
