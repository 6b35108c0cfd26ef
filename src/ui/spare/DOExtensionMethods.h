#pragma once

#include "engine/motion/TweenClips.h"

namespace ui {

// Changes all elements of a clip that have a pin's number. They count from its next Rebuild() on.
struct DOExtensionMethods {
    static void PinSetTarget(engine::TweenClip& clip, int pinIndex, engine::SceneObject* target);
    static void PinSetToFloatVal(engine::TweenClip& clip, int pinIndex, float value);
    // A property takes as many of the numbers as it has.
    static void PinsSetToVector(engine::TweenClip& clip, int pinIndex, engine::TweenValue v);
    static void PinsSetFromVector(engine::TweenClip& clip, int pinIndex, engine::TweenValue v);
};

}  // namespace ui
