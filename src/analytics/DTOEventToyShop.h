#pragma once

#include <string>

namespace analytics {

// One more of a collection was found.
struct DTOEventToyShop {
    int toyId = 0;
    int toyCollected = 0;  // so many are there now
    int levelId = 0;       // the next one of the main line
    bool isClientDepositor = false;
    std::string bundleVersion;
};

}  // namespace analytics
