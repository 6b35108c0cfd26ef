/*
 * Sets a flag on a list of animators when an object of a wanted layer arrives; nothing here sets
 * it back.
 */
#include "ui/spare/TriggeredObject.h"

#include "core/spare/EngineExtensions.h"
#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(TriggeredObject)
FIELDS(AnimatedTriggeredObject, animators, boolValue, mask)

void AnimatedTriggeredObject::WhenReached(engine::SceneObject& who) {
    // The default mask -1 has every bit set.
    if (!core::EngineExtensions::Contains(mask, who.layer)) {
        return;
    }
    for (engine::Ref<engine::Animator>& animator : animators) {
        if (animator) {
            animator->SetBool(boolValue, true);
        }
    }
}

}  // namespace ui
