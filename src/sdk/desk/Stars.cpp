/*
 * Gives the first children full stars and the others empty ones: 3 given among 5 leaves 2 empty.
 */
#include "sdk/desk/Stars.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

FIELDS(Stars)

void Stars::Show(int given) {
    for (const auto& star : Object().Children()) {
        star->Need<engine::Image>().picture = given-- > 0 ? "shared:ui/star" : "shared:star-empty";
    }
}

}  // namespace sdk
