#pragma once

#include <string>

#include "settings/levels/LevelLists.h"

namespace tools {

// How many moves or seconds a level has. That stands in the list of all levels, Match3Levels.xml.
struct LevelLimit {
    // Place::Level()'s own, for the level of that number. Throws what the designer should read when
    // it can't be written.
    static void Save(int levelNumber);

    // Into the text of the list, which stays as it is otherwise. False when it hasn't that level.
    static bool Write(std::string& list, const settings::LevelBalanceGroup& line,
                      const settings::LevelBalance& level);
};

}  // namespace tools
