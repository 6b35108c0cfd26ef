#include "engine/canvas/CanvasGroup.h"

#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(CanvasGroup, alpha, interactable, touchable, ignoreParents)

CanvasGroup::Sum CanvasGroup::Above(const SceneObject& object) {
    Sum sum;
    for (const SceneObject* above = &object; above; above = above->Parent()) {
        for (auto& component : above->Components()) {
            const CanvasGroup* group = As<CanvasGroup>(*component);
            if (!group || !group->TakesPart()) {
                continue;
            }
            sum.alpha *= group->alpha;
            sum.interactable = sum.interactable && group->interactable;
            sum.touchable = sum.touchable && group->touchable;
            if (group->ignoreParents) {
                return sum;
            }
        }
    }
    return sum;
}

}  // namespace engine
