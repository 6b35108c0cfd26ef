#include "game/save/CustomData.h"

namespace game {

FIELDS(CustomData, s)

}  // namespace game
