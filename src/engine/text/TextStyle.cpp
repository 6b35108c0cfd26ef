/*
 * Hands the fields of TextStyle to FIELDS, in declaration order.
 */
#include "engine/text/TextStyle.h"

namespace engine {

FIELDS(TextStyle, font, size, colour, gradient, top, bottom, contour, contourColour, shadow,
       shadowColour, bolder, slant, lineSpacing)

}  // namespace engine
