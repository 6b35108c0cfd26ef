#include "park/buildings/BaseBuildingInteractModifier.h"

namespace park {

FIELDS(BaseBuildingInteractModifier)

}  // namespace park
