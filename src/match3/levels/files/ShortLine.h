#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "match3/levels/files/LevelData.h"

namespace match3 {

// A kind of line in a level's file that has words of its own: "colours o a b 50". All others name
// fields of FieldData.
struct ShortLine {
    std::string_view name;
    // As many as are needed. None where such a line can't tell what the level has.
    std::vector<std::string> (*write)(FieldData& level);

    static std::span<const ShortLine> All();  // in the order in which a new file has them
};

}  // namespace match3
