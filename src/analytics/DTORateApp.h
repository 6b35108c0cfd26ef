#pragma once

#include <string>

namespace analytics {

// The player was asked for a rating in the store.
struct DTORateApp {
    std::string screenSource;
    int value = 0;
    int isAuto = 0;
    int levelId = 0;
    int userChoise = 0;
};

}  // namespace analytics
