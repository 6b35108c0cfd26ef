#pragma once

#include <span>
#include <string>
#include <vector>

#include "engine/base/Random.h"

namespace core {

// Draws from a stream that the caller names: Random::Rules() for what counts, Decoration() for what
// is only shown.
struct RandFuncs {
    using Random = engine::Random;

    static float Rnd(Random& random);  // 0 to 1, both can come out
    static int RndRange(Random& random, int first, int endExcluded);
    static int RndRange(Random& random, int endExcluded);

    static int Sum(std::span<const int> numbers);
    static float Sum(std::span<const float> numbers);

    // An index, each as likely as its weight says. The last one when all weigh nothing.
    static int Sample(Random& random, std::span<const float> distribution);
    static int Sample(Random& random, std::span<const float> distribution, float total);

    static std::vector<int> Indices(int count);  // 0, 1, 2 ...

    // Swaps each with any: not all orders are equally likely. Random::Shuffle is the fair one.
    static void Shuffle(Random& random, std::span<int> numbers);

    // So many different numbers below `maxNum`, in ascending order.
    static std::vector<int> SampleRemove(Random& random, int maxNum, int numSamples);

    // "1, 2, 3" for the log.
    static std::string Dump(std::span<const int> numbers);
    static std::string Dump(std::span<const float> numbers);
};

}  // namespace core
