#pragma once

#include <vector>

#include "engine/base/Random.h"

namespace core {

// Draws indexes by weight in one step, however many there are. Worth it for many draws from weights
// that stay. Each index has an equal share; what a light one leaves of it belongs to a heavy one,
// its alias.
class FastSample {
public:
    explicit FastSample(std::vector<float> weights);

    int Next(engine::Random& random) const;

private:
    std::vector<float> distro;
    std::vector<int> aliases;
    float mean;
};

}  // namespace core
