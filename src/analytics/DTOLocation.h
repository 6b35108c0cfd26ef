#pragma once

#include <string>

namespace analytics {

// A chapter of the story has ended, or one has begun.
struct DTOLocation {
    std::string locationId;
    std::string actionId;
    int levelId = 0;
};

}  // namespace analytics
