#pragma once

#include <vector>

#include "match3/moves/Solution.h"

namespace match3 {

class Slot;

// A match, or what a power-up does in its place.
struct BombSolution : Solution {
    std::vector<Slot*> slots;  // that the power-up hits
};

// A swap that could be played.
struct Move {
    int fromX = 0;
    int fromY = 0;
    int toX = 0;
    int toY = 0;
    BombSolution solution;  // the better one of its matches
    int potencial = 0;      // of all of them
    bool powerup = false;   // it is one that is played, and no match
};

}  // namespace match3
