#include "engine/base/Random.h"

#include <array>

#include "engine/base/BeginAnew.h"

namespace engine {

namespace {

std::array<Random, 3>& RandomStreams() {
    static std::array<Random, 3> streams{Random(1), Random(2), Random(3)};
    return streams;
}

// SplitMix64: counts in odd steps and stirs the count.
std::uint64_t StirredStep(std::uint64_t& state) {
    std::uint64_t z = state += 0x9E3779B97F4A7C15;
    z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
    z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
    return z ^ (z >> 31);
}

}  // namespace

std::uint32_t Random::Next() {
    return static_cast<std::uint32_t>(StirredStep(state) >> 32);
}

int Random::Range(int low, int highExcluded) {
    if (highExcluded <= low) {
        return low;
    }
    // The upper half of draw * count is the result. The few draws that would make some results
    // likelier than others are drawn again.
    auto count = static_cast<std::uint32_t>(highExcluded) - static_cast<std::uint32_t>(low);
    std::uint32_t unfair = -count % count;
    std::uint64_t product;
    do {
        product = std::uint64_t(Next()) * count;
    } while (static_cast<std::uint32_t>(product) < unfair);
    return static_cast<int>(static_cast<std::uint32_t>(low) + (product >> 32));
}

float Random::Range(float low, float high) {
    double part = Next() / 4294967295.;
    return static_cast<float>(low + (static_cast<double>(high) - low) * part);
}

bool Random::Chance(float probability) {
    return Next() / 4294967296. < probability;
}

Random& Random::Rules() {
    return RandomStreams()[0];
}
Random& Random::Flights() {
    return RandomStreams()[1];
}
Random& Random::Decoration() {
    return RandomStreams()[2];
}

void Random::Seed(std::uint64_t seed) {
    for (Random& stream : RandomStreams()) {
        stream.state = StirredStep(seed);
    }
}

static const BeginAnew chance([] { Random::Seed(0); });

}  // namespace engine
