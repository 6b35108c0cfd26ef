/*
 * Registers CallbackEvent without fields and makes its Invoke callable by reflection.
 */
#include "core/scene-events/CallbackEvent.h"

namespace core {

FIELDS(CallbackEvent)
METHODS(CallbackEvent, Invoke)

}  // namespace core
