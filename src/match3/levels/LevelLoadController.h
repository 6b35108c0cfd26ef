#pragma once

#include <string>

#include "match3/levels/Match3Type.h"

namespace match3 {

// Which level is played, or is about to be.
class LevelLoadController {
public:
    static inline int CurrentLevel = 0;
    static inline int CurrentOverrideLevel = 0;  // unless 0, the number that the player sees
    static inline match3::Match3Type Match3Type = match3::Match3Type::Default;  // of its line
    static inline std::string LevelKey;
    static inline bool Completed = false;  // it was won

    // Awaits ABTestVariant: from here on this class finds the level's file and builds its board.
};

}  // namespace match3
