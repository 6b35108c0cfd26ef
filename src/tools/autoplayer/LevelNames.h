#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/PlayedLevel.h"

namespace tools {

// What those who make levels call them: "12" is one of the main line, "OneDuck 3" the third of that
// line.
struct LevelNames {
    // None for whatever isn't such a name: a file, for one.
    static std::optional<game::PlayedLevel> Find(const std::string& name);

    // Null when there is no such line. The main one is called "levels".
    static const settings::LevelBalanceGroup* FindLine(std::string_view line);

    // All levels of a line, or of all lines for "lines". Empty when there is no such line.
    static std::vector<std::string> List(std::string_view line);
};

}  // namespace tools
