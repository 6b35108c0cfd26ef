#pragma once

#include <string>
#include <vector>

#include "engine/motion/TweenAnimation.h"

namespace ui {

// Starts the tweens that lie ready on some objects, by their id.
class UITweenElementAnimation : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<engine::SceneObject> goTargets;

    void PlayAnimation(const std::string& animName);
    bool IsAnimationPlaying(const std::string& animName) const;
};

}  // namespace ui
