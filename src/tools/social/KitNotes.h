#pragma once

#include <string>

namespace tools {

// What a phone's own kits would be told of the player. Here each call becomes a line in a file
// beside the preferences, "kits/facebook.txt", for whoever wants to look.
struct KitNotes {
    static void Add(const std::string& kit, const std::string& line);
    static std::string Read(const std::string& kit);
};

}  // namespace tools
