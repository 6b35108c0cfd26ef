/*
 * Lists the names of the FieldType values with the NAMES macro.
 */
#include "story/graph/FieldType.h"

#include "engine/data/Fields.h"

namespace story {

NAMES(FieldType, Int, Float, String)

}  // namespace story
