#include "game/products/ReplaceableSource.h"

namespace game {

FIELDS(ReplaceableSource, instead)

}  // namespace game
