/*
 * Fades a visual in or out for objects that come and go. Both entry points store the caller's
 * callback in the base class before they start the fade, because the tween's end reads it from
 * there.
 */
#include "flow/spare/ObjectTransition.h"

#include "engine/motion/Tween.h"
#include "engine/scene/SceneObject.h"

namespace flow {

FIELDS(ObjectTransition)
FIELDS(FadeObjectTransition, duration, meshRenderer)
METHODS(FadeObjectTransition, Show)

void FadeObjectTransition::AnimateStart(std::function<void()> finished) {
    ObjectTransition::AnimateStart(std::move(finished));
    Show(1);
}

void FadeObjectTransition::AnimateDestroy(std::function<void()> finished) {
    ObjectTransition::AnimateDestroy(std::move(finished));
    Show(0);
}

void FadeObjectTransition::Show(int shown) {
    if (!meshRenderer) {
        meshRenderer = Object().Get<engine::Visual>();
    }
    // Starts from the opposite end of the fade: Show(1) sets alpha 0 and climbs to 1, Show(0) sets
    // alpha 1 and sinks to 0.
    meshRenderer->colour = engine::Colour().WithAlpha(1.f - static_cast<float>(shown));
    engine::Tween::Fade(meshRenderer, static_cast<float>(shown), duration).OnComplete(this, [this] {
        for (auto* finished : {&m_OnAnimateStartFinish, &m_OnAnimateDestroyFinish}) {
            if (*finished) {
                (*finished)();
            }
        }
    });
}

}  // namespace flow
