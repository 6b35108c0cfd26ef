#pragma once

#include <cstdint>

#include "engine/base/Random.h"

namespace server {

// What chance decides for one seed, the same whenever it is asked. Seeds may be neighbours, of
// which the first draw alone would be alike.
inline engine::Random FateOf(std::uint64_t seed) {
    engine::Random fate(seed);
    fate.Range(0, 2);
    return fate;
}

}  // namespace server
