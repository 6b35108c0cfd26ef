#pragma once

#include <algorithm>
#include <string>

#include "engine/data/Fields.h"
#include "match3/levels/Match3Type.h"

namespace match3 {

// One line of levels: how far the player has come on it, or how far it goes.
struct AdditionalMatch3Data {
    REFLECTED()
    Match3Type type = Match3Type::Default;
    std::string key;  // empty for the main line
    int level = 0;
    int fails = 0;
};

// Null when there is no such line.
template <class Lines>
auto* FindLine(Lines& lines, Match3Type type, std::string_view key) {
    auto isIt = [&](const auto& line) { return line.type == type && line.key == key; };
    auto line = std::ranges::find_if(lines, isIt);
    return line == lines.end() ? nullptr : &*line;
}

}  // namespace match3
