#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <unordered_map>

#include "engine/device/Program.h"

namespace engine {

// The programs that colour quads, by name: "grey" is the file grey.glsl in the folder of effects.
// A file defines one function, `vec4 Effect(vec4 colour)`, and whatever numbers and colours it
// needs as uniforms. It may use
//     Place            where in the picture the pixel lies, 0..1, y up
//     Picture(place)   the picture's own colour at a place
//     Tint             the quad's colour
// All colours are multiplied by their alpha. `colour` is Picture(Place) * Tint.
class Effects {
public:
    explicit Effects(std::filesystem::path folder);

    // The plain program for "", and for an effect that is missing or broken, which the log says
    // once.
    const Program& Find(const std::string& name);

private:
    std::filesystem::path folder;
    std::shared_ptr<Program> plain;
    std::unordered_map<std::string, std::shared_ptr<Program>> programs;
};

}  // namespace engine
