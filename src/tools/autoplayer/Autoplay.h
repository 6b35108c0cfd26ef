#pragma once

#include <cstdint>
#include <string>

#include "tools/autoplayer/LevelTrial.h"

namespace tools {

// What is to be played, and how often.
struct AutoplayOrder {
    // A file, or what LevelNames has: a level, or a line of which each is played.
    std::string level;
    int times = 100;
    std::uint64_t firstSeed = 1;  // the next run has the next one
    LevelTrial::Terms terms;
};

// Plays it and prints how hard it is. The program's exit code: 1 when a run never came to its end.
int Autoplay(const AutoplayOrder& order);

}  // namespace tools
