#pragma once

#include "engine/base/Event.h"
#include "engine/motion/Curve.h"

namespace settings {

// How the park's view follows the tilt of the device.
struct ParallaxInfo {
    REFLECTED()

    float lerpCoefficient = 0;  // how much of the way it goes in each step
    float rotationMultiplier = 0;
    engine::Curve curve;  // from the tilt to the shift

    engine::Event<bool> UserParallaxStatusChanged;

    bool IsParallaxEnabled() const { return _isParallaxEnabled; }

    // The player's own switch, a stored preference.
    bool IsUserParallaxEnabled() const;
    void SetIsUserParallaxEnabled(bool enabled);

private:
    bool _isParallaxEnabled = false;
};

}  // namespace settings
