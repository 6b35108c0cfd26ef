#include "engine/canvas/ClipArea.h"

#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(ClipArea)

void ClipArea::WhenCreated() {
    Object().GetOrAdd<RectTransform>();
}

}  // namespace engine
