#include "game/save/KeptData.h"

namespace game {

FIELDS(KeptData, json)

}  // namespace game
