#include "game/products/SingleSource.h"

namespace game {

FIELDS(SingleSource, instead)

}  // namespace game
