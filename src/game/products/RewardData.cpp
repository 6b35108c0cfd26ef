#include "game/products/RewardData.h"

namespace game {

FIELDS(RewardData, type, amount)

}  // namespace game
