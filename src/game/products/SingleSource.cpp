#include "game/products/SingleSource.h"

namespace game {

FIELDS(SingleSource)

}  // namespace game
