#pragma once

#include <cstdint>

namespace match3 {

// What a piece or a cell has no part in for now. Flags, so several go together:
// LockSwap | LockMatch.
enum Lock : std::uint16_t {
    NoLock = 0,

    // Abilities impose these on what they lie on.
    LockSwap = 1 << 0,
    LockDestroy = 1 << 1,    // no match destroys it, and it flies into no power-up
    LockGravity = 1 << 2,    // a piece doesn't fall; into a cell nothing falls
    LockMatch = 1 << 3,      // a cell locks its piece
    LockReplace = 1 << 4,    // no power-up takes its place
    LockMatchNear = 1 << 5,  // the neighbours don't hear of its match
    LockShuffle = 1 << 6,
    LockCollapse = 1 << 7,  // flies into no power-up; only abilities have it

    // Of cells.
    Locked = 1 << 8,    // takes part in nothing
    WaitChip = 1 << 9,  // a piece is on its way into it

    // Of pieces.
    SwappingState = 1 << 10,      // in a swap that isn't decided: doesn't match
    SwappingAnim = 1 << 11,       // a swap moves it
    CollapseToPowerup = 1 << 12,  // flies into a power-up
    Matching = 1 << 13,           // takes part in a match: further hits don't count
};

constexpr Lock operator|(Lock a, Lock b) {
    return static_cast<Lock>(static_cast<std::uint16_t>(a) | static_cast<std::uint16_t>(b));
}
constexpr Lock operator&(Lock a, Lock b) {
    return static_cast<Lock>(static_cast<std::uint16_t>(a) & static_cast<std::uint16_t>(b));
}
constexpr Lock operator~(Lock a) {
    return static_cast<Lock>(~static_cast<std::uint16_t>(a));
}

}  // namespace match3
