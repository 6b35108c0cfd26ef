#pragma once

#include <string>
#include <utility>
#include <vector>

#include "settings/levels/LevelLists.h"

namespace tools {

// Match3Levels.xml, the list of all levels, as a text that people write: only what is changed there
// becomes another.
struct LevelsList {
    using Numbers = std::vector<std::pair<std::string, int>>;  // by the names of their attributes

    // False when the list hasn't that level, or can't be written.
    static bool Write(const settings::LevelBalanceGroup& line, const std::string& level,
                      const Numbers& numbers);

    // A board was redrawn: "st012". Wherever it is played it is another version from now on, so
    // that statistics don't mix its old numbers with the new ones.
    static void RaiseVersion(const std::string& board);
};

}  // namespace tools
