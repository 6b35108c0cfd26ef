#pragma once

#include "match3/moves/Solution.h"

namespace match3 {

// A swap that could be played.
struct Move {
    int fromX = 0;
    int fromY = 0;
    int toX = 0;
    int toY = 0;
    Solution solution;  // the better one of its matches
    int potencial = 0;  // of all of them
    bool powerup = false;
};

}  // namespace match3
