#include "game/products/BaseProductSource.h"

namespace game {

FIELDS(BaseProductSource)

// The sources of other features go beside this one, each with the feature that it gives something
// of.

}  // namespace game
