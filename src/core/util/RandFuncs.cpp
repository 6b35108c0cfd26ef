/*
 * Draws numbers, weighted indices and sets of different indices from the stream that the caller
 * passes in, and sums and prints number lists. The wider draws are built on the plain ones, so
 * each call moves the caller's stream on.
 */
#include "core/util/RandFuncs.h"

#include <numeric>

#include "engine/base/Format.h"

namespace core {

using engine::Random;

float RandFuncs::Rnd(Random& random) {
    return random.Range(0.f, 1.f);
}

int RandFuncs::RndRange(Random& random, int first, int endExcluded) {
    return random.Range(first, endExcluded);
}

int RandFuncs::RndRange(Random& random, int endExcluded) {
    return random.Range(0, endExcluded);
}

int RandFuncs::Sum(std::span<const int> numbers) {
    return std::accumulate(numbers.begin(), numbers.end(), 0);
}

float RandFuncs::Sum(std::span<const float> numbers) {
    // The start value must be a float: accumulate adds in its type, and a plain 0 would cut off
    // the fraction after each step.
    return std::accumulate(numbers.begin(), numbers.end(), 0.f);
}

int RandFuncs::Sample(Random& random, std::span<const float> distribution) {
    return Sample(random, distribution, Sum(distribution));
}

// Walks along the weights until the drawn amount is used up. With weights 1, 3 and 6 and a draw of
// 0.25, left is 2.5; the first weight takes 1 of it, and 1.5 is below 3, so the result is 1. What
// gets past the others falls to the last index without a comparison, also after a draw of exactly
// 1. An empty distribution gives -1.
int RandFuncs::Sample(Random& random, std::span<const float> distribution, float total) {
    float left = Rnd(random) * total;
    int last = static_cast<int>(distribution.size()) - 1;
    for (int i = 0; i < last; ++i) {
        if (left < distribution[i]) {
            return i;
        }
        left -= distribution[i];
    }
    return last;
}

std::vector<int> RandFuncs::Indices(int count) {
    std::vector<int> indices(count);
    std::iota(indices.begin(), indices.end(), 0);
    return indices;
}

void RandFuncs::Shuffle(Random& random, std::span<int> numbers) {
    for (int& number : numbers) {
        std::swap(number, numbers[RndRange(random, static_cast<int>(numbers.size()))]);
    }
}

std::vector<int> RandFuncs::SampleRemove(Random& random, int maxNum, int numSamples) {
    std::vector<int> samples(numSamples);
    int wanted = numSamples;
    // Goes down from maxNum - 1 and takes each number with the chance wanted / left. For 2 out of
    // 5, number 4 has a chance of 2/5, and then 3 has 1/4 if 4 was taken, else 2/4. Filling from
    // the back puts the samples in ascending order.
    for (int left = maxNum; left > 0 && wanted > 0; --left) {
        if (random.Chance(static_cast<float>(wanted) / left)) {
            samples[--wanted] = left - 1;
        }
    }
    return samples;
}

template <class Number>
std::string DumpNumbers(std::span<const Number> numbers) {
    std::string text;
    for (Number number : numbers) {
        text += (text.empty() ? "" : ", ") + engine::Format("{0}", number);
    }
    return text.empty() ? "<Empty>" : text;
}

std::string RandFuncs::Dump(std::span<const int> numbers) {
    return DumpNumbers(numbers);
}

std::string RandFuncs::Dump(std::span<const float> numbers) {
    return DumpNumbers(numbers);
}

}  // namespace core
