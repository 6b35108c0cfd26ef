#pragma once

#include <utility>

namespace engine {

// What isn't on the screen from now on may leave the memory until it is drawn again: another scene
// has begun.
struct UnseenPictures {
    static void Unload() { unloaded = true; }

    // For whoever draws: whether that was said since the last call.
    static bool TakeUnloaded() { return std::exchange(unloaded, false); }

private:
    static inline bool unloaded = false;
};

}  // namespace engine
