#include "core/types/BoosterType.h"

#include "engine/data/Fields.h"

namespace core {

NAMES(BoosterType, Lightning, Hammer, Bomb, Dynamite, Warhead, TwoBombs, DynamiteAndLightning,
      OrangeLighting, Glove, CrossRocket)

}  // namespace core
