/*
 * Tells the fields of four plain value types, in the order EachField visits them.
 */
#include "engine/data/Fields.h"

namespace engine {

FIELDS_OF(Vec2, x, y)
FIELDS_OF(Vec3, x, y, z)
FIELDS_OF(Colour, r, g, b, a)
FIELDS_OF(Rect, x, y, width, height)

}  // namespace engine
