#pragma once

#include <cstdint>
#include <utility>

namespace match3 {

// Counts whatever could make a resting board go on: a piece that comes, goes or lands, a lock, a
// layer, a busy counter. While the count stands still nobody needs to look at the board again.
class BoardChanges {
public:
    static void Note() {
        ++count;
        ++pieces;
    }
    // Only whoever waits may go on now: the pieces lie and match as before.
    static void NotePause() { ++count; }
    static std::uint64_t Count() { return count; }

    // For tests: everybody looks in every step, as if there were no such count. The game must go
    // the same way.
    static void SetTrusted(bool trust) { trusted = trust; }
    static bool AreTrusted() { return trusted; }

private:
    friend class LastLook;
    friend class LastSearch;
    static inline std::uint64_t count = 1;
    static inline std::uint64_t pieces = 1;
    static inline bool trusted = true;
};

// When somebody last looked at the board in vain.
class LastLook {
public:
    bool IsStillTrue() const { return seen == BoardChanges::count && BoardChanges::trusted; }
    void Remember() { seen = BoardChanges::count; }

private:
    std::uint64_t seen = 0;
};

// When somebody last searched the pieces in vain.
class LastSearch {
public:
    bool IsStillTrue() const { return seen == BoardChanges::pieces && BoardChanges::trusted; }
    void Remember() { seen = BoardChanges::pieces; }

private:
    std::uint64_t seen = 0;
};

// A value that the board's going on depends on: a new one is noted.
template <class T>
class Watched {
public:
    Watched(T first = {}) : value(std::move(first)) {}

    operator const T&() const { return value; }
    const T& operator*() const { return value; }

    Watched& operator=(const T& next) {
        if (!(value == next)) {
            value = next;
            BoardChanges::Note();
        }
        return *this;
    }

private:
    T value;
};

}  // namespace match3
