#pragma once

#include <functional>

namespace flow {

// Nothing is downloaded before there is room for it.
struct MemorySizeService {
    static constexpr float ESTIMATED_MAX_COMPRESSION = 2;  // unpacked, a bundle takes so much more

    static float GetFreeSpaceMb();
    // Asks the player to make room until there is enough, then goes on.
    static void CheckFreeMemory(float bundleSizeMb, std::function<void()> onComplete);
};

}  // namespace flow
