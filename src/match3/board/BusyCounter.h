#pragma once

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

namespace match3 {

class BusyHold;

// How many things of a kind go on and keep others waiting, and what they are.
class BusyCounter {
public:
    explicit BusyCounter(const char* name) : name(name) {}
    BusyCounter(const BusyCounter&) = delete;

    // As long as the answer lives, one more goes on. `who` is for whoever asks why nothing happens:
    // a word that stays, like "swap".
    [[nodiscard]] BusyHold Take(const char* who);

    operator int() const { return count; }

    // A new board: nothing goes on, and what was held before is void.
    void Reset();

    // "matching 3: bomb 2, rainbow 1"; "" when nothing goes on.
    std::string Describe() const;

private:
    friend class BusyHold;

    void Raise(const char* who);
    void Lower(const char* who);

    const char* name;
    int count = 0;
    std::uint32_t boards = 0;
    std::vector<std::pair<const char*, int>> holders;
};

// One unit of a busy counter. Kept in a routine or in a piece it is given back when that ends,
// however it ends.
class BusyHold {
public:
    BusyHold() = default;
    BusyHold(BusyHold&& other) noexcept { *this = std::move(other); }
    BusyHold& operator=(BusyHold&& other) noexcept;
    ~BusyHold() { Release(); }

    // Harmless when there is nothing to release.
    void Release();
    bool Holds() const { return counter != nullptr; }

private:
    friend class BusyCounter;
    BusyHold(BusyCounter& counter, const char* who)
        : counter(&counter), who(who), board(counter.boards) {}

    BusyCounter* counter = nullptr;
    const char* who = nullptr;
    std::uint32_t board = 0;
};

}  // namespace match3
