#pragma once

namespace tools {

// How many moves or seconds a level has. That stands in the list of all levels.
struct LevelLimit {
    // Place::Level()'s own, for the level of that number. Throws what the designer should read when
    // it can't be written.
    static void Save(int levelNumber);
};

}  // namespace tools
