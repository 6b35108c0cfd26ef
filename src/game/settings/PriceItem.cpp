#include "game/settings/PriceItem.h"

namespace game {

FIELDS(PriceItem)

}  // namespace game
