#pragma once

#include <memory>
#include <vector>

#include "engine/device/Program.h"
#include "engine/device/Texture.h"

namespace engine {

// Blurs what is on the screen so far. It is shrunk first, so that little is left to do.
class Blur {
public:
    Blur();

    // Of a frame buffer of that size; its first row is the lowest. Holds until the next call.
    const Texture& Take(unsigned frameBuffer, int width, int height, float radius);

private:
    // Reads `from`, writes `to`.
    void Spread(const Target& from, const Target& to, Vec2 direction, float radius);

    Program program;
    std::vector<std::unique_ptr<Target>> halves;  // each half as wide and high as the one before
    std::unique_ptr<Target> spread;
};

}  // namespace engine
