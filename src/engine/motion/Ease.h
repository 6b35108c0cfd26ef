#pragma once

namespace engine {

// How a movement gathers and loses speed. Files keep the numbers.
enum class Ease {
    Unset,  // OutQuad
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,
    InElastic,
    OutElastic,
    InOutElastic,
    InBack,
    OutBack,
    InOutBack,
    InBounce,
    OutBounce,
    InOutBounce,
    Flash,  // there and back and there again
    InFlash,
    OutFlash,
    InOutFlash,
    Custom = 37  // a curve given beside it
};

// How far the movement is, from 0 to 1, when that part of its time is over. Some swing beyond.
float Evaluate(Ease ease, float part);

}  // namespace engine
