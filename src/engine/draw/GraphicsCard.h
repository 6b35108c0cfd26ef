#pragma once

#include <string>

namespace engine {

// What draws the game, as it says itself. Nothing is known without a window.
struct GraphicsCard {
    static inline std::string name;
    static inline std::string vendor;
    static inline std::string version;
    static inline int maxTextureSize = 0;  // in pixels
};

}  // namespace engine
