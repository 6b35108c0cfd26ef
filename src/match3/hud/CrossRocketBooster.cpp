/*
 * Registers the rockets and their trails as reflected fields.
 */
#include "match3/hud/CrossRocketBooster.h"

namespace match3 {

FIELDS(CrossRocketBooster, rockets, rocketsTrail)

}  // namespace match3
