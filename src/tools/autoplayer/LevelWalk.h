#pragma once

#include <string>

#include "core/types/Match3Type.h"
#include "game/PlayedLevel.h"

namespace tools {

// From one level to another while the scene of levels is open: without the windows and loading
// screens that people meet between them.
struct LevelWalk {
    // As its line has it. False, and said in the log, when there is no such level.
    static bool Open(const game::PlayedLevel& level);
    static void Again();      // the one that was opened last
    static void ShowBoard();  // of a level that was just loaded, where somebody looks

    // The player has come so far on that line.
    static void Reach(core::Match3Type type, const std::string& key, int level);
};

}  // namespace tools
