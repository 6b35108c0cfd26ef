#pragma once

#include <string>
#include <vector>

#include "settings/MoreGamesDatabase.h"

namespace analytics {

// The player looks at the makers' other games, or goes to one.
struct DTOMoreGames {
    int level = 0;  // of the main line
    std::string selectedGame;
    std::vector<settings::ItemInfo> games;  // all there are
};

}  // namespace analytics
