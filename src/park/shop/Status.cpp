/*
 * Gives the Status values their names, in their declared order.
 */
#include "park/shop/Status.h"

#include "engine/data/Fields.h"

namespace park {

NAMES(Status, unlocked, locked, bought)

}  // namespace park
