#include "game/save/CustomData.h"

#include "game/save/SavePart.h"

namespace game {

FIELDS(CustomData, s)

static const SavePart<CustomData> customData("customData");

}  // namespace game
