#pragma once

#include "engine/base/Random.h"
#include "engine/data/Fields.h"

namespace core {

struct MinMaxValue {
    REFLECTED()
    float min = 0;
    float max = 0;

    // Both ends can come out.
    float GetRandom(engine::Random& random) const { return random.Range(min, max); }
};

}  // namespace core
