#include "game/products/RewardDisplaySettings.h"

namespace game {

FIELDS(RewardDisplaySettings, isShowIcon)

}  // namespace game
