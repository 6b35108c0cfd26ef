/*
 * Registers CallbackEvent without fields and makes its Invoke callable by reflection.
 */
#include "core/spare/CallbackEvent.h"

namespace core {

FIELDS(CallbackEvent)
METHODS(CallbackEvent, Invoke)

}  // namespace core
