#pragma once

#include <algorithm>
#include <string>

#include "core/types/Match3Type.h"
#include "engine/data/Fields.h"

namespace settings {

// One line of levels: how far the player has come on it, or how far it goes.
struct AdditionalMatch3Data {
    REFLECTED()
    core::Match3Type type = core::Match3Type::Default;
    std::string key;  // empty for the main line
    int level = 0;
    int fails = 0;
};

// Null when there is no such line.
template <class Lines>
auto* FindLine(Lines& lines, core::Match3Type type, std::string_view key) {
    auto isIt = [&](const auto& line) { return line.type == type && line.key == key; };
    auto line = std::ranges::find_if(lines, isIt);
    return line == lines.end() ? nullptr : &*line;
}

}  // namespace settings
