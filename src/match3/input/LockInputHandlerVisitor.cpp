/*
 * Registers the handler's type, which has no fields to list.
 */
#include "match3/input/LockInputHandlerVisitor.h"

#include "engine/data/Fields.h"

namespace match3 {

FIELDS(LockInputHandlerVisitor)

}  // namespace match3
