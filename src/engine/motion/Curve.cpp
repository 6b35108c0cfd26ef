/*
 * Finds the two keys around a time and joins them with a cubic Hermite polynomial, which honours
 * their slopes.
 */
#include "engine/motion/Curve.h"

#include <algorithm>

namespace engine {

FIELDS(CurveKey, time, value, in, out)
FIELDS(Curve, keys)

float Curve::At(float time) const {
    if (keys.empty()) {
        return 0;
    }
    // The first key strictly later than the time, so span is above 0 even where two keys share a
    // time.
    auto next = std::ranges::upper_bound(keys, time, {}, &CurveKey::time);
    if (next == keys.begin()) {
        return keys.front().value;
    }
    if (next == keys.end()) {
        return keys.back().value;
    }
    const CurveKey& from = next[-1];
    const CurveKey& to = *next;
    float span = to.time - from.time;
    float t = (time - from.time) / span;
    float left = 1 - t;
    return from.value * left * left * (1 + 2 * t) + to.value * t * t * (3 - 2 * t) +
           span * t * left * (from.out * left - to.in * t);
}

}  // namespace engine
