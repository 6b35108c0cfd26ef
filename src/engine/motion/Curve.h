#pragma once

#include <initializer_list>
#include <vector>

#include "engine/data/Fields.h"

namespace engine {

struct CurveKey {
    REFLECTED()
    float time = 0;
    float value = 0;
    float in = 0;  // slopes with which the curve arrives and leaves; 0 is flat
    float out = 0;
};

// A line drawn by hand: it goes smoothly from key to key and stays level before the first and after
// the last one. Keys are in order of time.
struct Curve {
    REFLECTED()
    std::vector<CurveKey> keys;

    Curve() = default;
    Curve(std::initializer_list<CurveKey> keys) : keys(keys) {}  // {{0, 0}, {0.3f, 1}, {1, 0}}

    float At(float time) const;
};

}  // namespace engine
