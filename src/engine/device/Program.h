#pragma once

#include <filesystem>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/draw/DrawList.h"

namespace engine {

// Two small programs for the graphics card: one places corners, one colours pixels.
class Program {
public:
    // `name` is what an error in the log calls it.
    Program(const std::string& name, const std::string& corners, const std::string& pixels);
    ~Program();
    Program(const Program&) = delete;
    Program& operator=(const Program&) = delete;

    bool IsBroken() const { return number == 0; }
    void Use() const;

    // For the program in use.
    void Set(const std::string& name, float value) const;
    void Set(const std::string& name, Vec2 value) const;

    // Each of the program's own numbers and colours takes the material's value of its name.
    void Set(const Material& material) const;

private:
    bool Compile(const std::string& name, const std::string& corners, const std::string& pixels);
    bool IsGood() const;
    bool Read(const std::filesystem::path& kept);
    void Keep(const std::filesystem::path& kept) const;

    struct Input {
        int place;
        unsigned type;
    };

    unsigned number = 0;
    std::unordered_map<std::string, Input> inputs;
};

}  // namespace engine
