/*
 * Shows a sign that pops up, stays a while, fades out and destroys its own object.
 */
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Routine.h"

namespace park {

using engine::Tween;

// A sign over somebody's head, which goes by itself.
class Emotion : public engine::Component {
    REFLECTED(engine::Component)

    float seconds = 2.2f;

    void WhenStarted() override { Show().Start(); }

private:
    engine::Routine Show() {
        // Not awaited, so the growth runs within the wait: with 2.2 seconds the sign is gone after
        // about 2.4.
        Tween::Scale(*this, 1, 0.25f).From(0.f).SetEase(engine::Ease::OutBack);
        co_await engine::Seconds(seconds);
        co_await Tween::Fade(Object().Need<engine::SpriteRenderer>(), 0, 0.2f);
        Object().Destroy();
    }
};

FIELDS(Emotion, seconds)

}  // namespace park
