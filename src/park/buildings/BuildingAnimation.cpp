/*
 * Answers a tap with two vertical scale tweens played one after the other, down and then back up.
 * Only the height changes, and a tap that comes while the pair is still running is ignored.
 */
#include "park/buildings/BuildingAnimation.h"

#include "engine/motion/Sequence.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace park {

FIELDS(BuildingAnimation)

// It ducks a little and rises again.
class DefaultBuildingTweenAnimation : public BuildingAnimation {
    REFLECTED(BuildingAnimation)

    engine::Ref<engine::SceneObject> animRoot;  // unless told, its own object
    float animDuration = 0.15f;                 // down, and as long up
    float minScale = 0.94f;

    void WhenCreated() override {
        if (!animRoot) {
            animRoot = &Object();
        }
    }
    void AnimateClick() override {
        if (!animRoot || engine::Time::Now() <= _endAnimTime) {
            return;
        }
        // The lock spans both tweens, 0.3 seconds at 0.15 each, so that the scale read below is
        // not taken half way through a squash and made the new rest size.
        _endAnimTime = engine::Time::Now() + 2 * animDuration;
        const engine::Vec3 full = Object().Scale();
        engine::Sequence()
            .Append(
                engine::Tween::Scale(animRoot, {full.x, full.y * minScale, full.z}, animDuration))
            .Append(engine::Tween::Scale(animRoot, full, animDuration));
    }

private:
    double _endAnimTime = 0;
};

FIELDS(DefaultBuildingTweenAnimation, animRoot, animDuration, minScale)

}  // namespace park
