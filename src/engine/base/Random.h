#pragma once

#include <cstdint>
#include <utility>
#include <vector>

namespace engine {

// Random numbers that are the same on every machine for the same seed. Never draw twice in one
// expression: compilers choose different orders.
class Random {
public:
    explicit Random(std::uint64_t seed = 0) : state(seed) {}

    int Range(int low, int highExcluded);
    float Range(float low, float high);  // both ends can come out
    bool Chance(float probability);

    template <class T>
    void Shuffle(std::vector<T>& list) {
        for (int left = static_cast<int>(list.size()); left > 1; left--) {
            std::swap(list[left - 1], list[Range(0, left)]);
        }
    }

    // Throws when there is nothing to pick from.
    template <class T>
    T& Pick(std::vector<T>& list) {
        return list.at(Range(0, static_cast<int>(list.size())));
    }
    template <class T>
    const T& Pick(const std::vector<T>& list) {
        return list.at(Range(0, static_cast<int>(list.size())));
    }

    // Three sources that never influence each other, so that a game plays the same whether it is
    // drawn or not: what happens on the board, how long things fly, what only looks different.
    static Random& Rules();
    static Random& Flights();
    static Random& Decoration();
    static void Seed(std::uint64_t seed);

    // Everything it remembers: kept and put back, it goes on as it did.
    std::uint64_t state;

private:
    std::uint32_t Next();
};

}  // namespace engine
