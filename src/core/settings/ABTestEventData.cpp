/*
 * Registers id and ids as the reflected fields of ABTestEventData.
 */
#include "core/settings/ABTestEventData.h"

namespace core {

FIELDS(ABTestEventData, id, ids)

}  // namespace core
