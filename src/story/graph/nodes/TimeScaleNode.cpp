#include "engine/motion/Tween.h"
#include "engine/scene/Time.h"
#include "story/graph/ActionNode.h"

namespace story {

// Everything goes slower, or faster, from now on: 0 stops it.
class TimeScaleNode : public InstantNode {
    REFLECTED(InstantNode)

    float timeScale = 1;
    float tweenDuration = 0.33f;
    engine::Ease ease = engine::Ease::Linear;

    void Apply() override {
        // In real time, or a game that stands still would never go on.
        engine::Tween::Change(this, &engine::Time::Scale, &engine::Time::SetScale, timeScale,
                              tweenDuration)
            .SetEase(ease)
            .SetRealTime();
    }
};

FIELDS(TimeScaleNode, timeScale, tweenDuration, ease)

}  // namespace story
