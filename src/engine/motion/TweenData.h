#pragma once

#include <string>
#include <vector>

#include "engine/motion/Tween.h"

namespace engine {

// A tween as data tells it: "property scale, from 0, to 1, seconds 0.3, ease OutBack".
struct TweenData {
    REFLECTED()
    std::string property;     // as clips name it; none: it only takes its time
    Ref<SceneObject> target;  // the object itself, unless told
    std::vector<float> from;  // what is there, unless told
    std::vector<float> to;
    float seconds = 0.3f;
    float delay = 0;
    Ease ease = Ease::Unset;
    Curve curve;    // for the ease Custom
    int loops = 1;  // -1: endless
    Loop loop = Loop::Restart;
    bool relative = false;
    bool snapping = false;

    // Ready, but not started.
    Tween Make(SceneObject& self) const;
};

}  // namespace engine
