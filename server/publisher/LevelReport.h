#pragma once

#include <string>

#include "engine/base/Database.h"

namespace server {

// How the levels treat their players, from what the back office was told alone: a line for each,
// with its tries, how they ended, and the moves that were left when it was won.
struct LevelReport {
    static std::string Tell(engine::Database& book);
};

}  // namespace server
