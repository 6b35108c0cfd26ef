#pragma once

#include <string>

namespace analytics {

// The player was asked for a rating in the store.
struct DTORateApp {
    std::string screenSource;
    int value = 0;  // what the player chose
    int isAuto = 0;
    int levelId = 0;  // of the main line
};

}  // namespace analytics
