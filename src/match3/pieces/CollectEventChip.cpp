#include "match3/pieces/CollectEventChip.h"

namespace match3 {

FIELDS(CollectEventChip, chipEventId, flyPrefabName, chipCrushSoundName, crushEffectName)

}  // namespace match3
