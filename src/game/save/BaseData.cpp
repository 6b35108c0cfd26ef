#include "game/save/BaseData.h"

namespace game {

FIELDS(BaseData)

}  // namespace game
