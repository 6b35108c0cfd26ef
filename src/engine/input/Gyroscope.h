#pragma once

#include "engine/base/Vector.h"

namespace engine {

// How the device is being turned in its owner's hands. One without such a sensor lies still.
class Gyroscope {
public:
    // Off, it needs no power.
    static bool IsOn() { return on; }
    static void SetOn(bool newOn) {
        on = newOn;
        rate = {};
    }

    static Vec3 RotationRate() { return rate; }  // radians a second, about each axis
    // By whoever reads the sensor.
    static void Tell(Vec3 newRate) { rate = newRate; }

private:
    static inline bool on = false;
    static inline Vec3 rate;
};

}  // namespace engine
