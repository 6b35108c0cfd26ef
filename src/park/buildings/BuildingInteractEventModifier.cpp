/*
 * Lists the event that the modifier fires on a tap.
 */
#include "park/buildings/BuildingInteractEventModifier.h"

namespace park {

FIELDS(BuildingInteractEventModifier, m_event)

}  // namespace park
