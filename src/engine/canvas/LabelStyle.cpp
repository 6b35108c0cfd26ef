/*
 * Lists a style's fields and finds a style by its name among the assets in the styles folder.
 */
#include "engine/canvas/LabelStyle.h"

#include "engine/base/Format.h"
#include "engine/data/Assets.h"

namespace engine {

FIELDS(LabelStyle, font, size, colour, gradient, top, bottom, contour, contourColour, shadow,
       shadowColour, bolder, slant, lineSpacing)

Meaning FindNamed(LabelStyle*, std::string_view name, std::string_view saidBy) {
    Meaning meaning = Assets::Find(InFolder("styles", name), saidBy);
    if (meaning.name.empty()) {
        return {"", Format("there is no style \"{0}\"", name)};
    }
    // The folder is taken off again, so that callers get the short name; a fault is passed on.
    return {OutOfFolder("styles", meaning.name), meaning.fault};
}

}  // namespace engine
