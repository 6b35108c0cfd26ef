#pragma once

#include <bit>
#include <cstdint>
#include <vector>

namespace match3 {

class Chip;

// The pieces of a board in the order in which they came, and which of them are awake: a piece that
// simply lies in its cell costs nothing until something happens to it.
class AwakePieces {
public:
    void Add(Chip& chip);  // it is awake, and knows its number
    void Remove(Chip& chip);
    void Wake(int number) { awake[number / 64] |= Bit(number); }
    void WakeAll();

    // Each that is awake, once. The step answers whether it stays so. One that is woken meanwhile
    // still has its turn, if that comes later.
    template <class Step>
    void Each(Step step) {
        CloseGaps();
        for (std::size_t word = 0; word < awake.size(); ++word) {
            std::uint64_t later = ~std::uint64_t{0};
            while (const std::uint64_t next = awake[word] & later) {
                const int number = static_cast<int>(word) * 64 + std::countr_zero(next);
                later = ~std::uint64_t{1} << number % 64;
                awake[word] &= ~Bit(number);
                if (step(*pieces[number]) && pieces[number]) {
                    Wake(number);
                }
            }
        }
    }

private:
    static std::uint64_t Bit(int number) { return std::uint64_t{1} << number % 64; }
    void CloseGaps();

    std::vector<Chip*> pieces;  // null where one has gone
    std::vector<std::uint64_t> awake;
    std::size_t gone = 0;
};

}  // namespace match3
