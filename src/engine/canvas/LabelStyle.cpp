#include "engine/canvas/LabelStyle.h"

namespace engine {

FIELDS(LabelStyle, font, size, colour, gradient, top, bottom, contour, contourColour, shadow,
       shadowColour, bolder, slant, lineSpacing)

}  // namespace engine
