#pragma once

#include <cstdint>
#include <string>

#include "server/Command.h"

namespace server {

// What players see of each other, and of the people of the town.
struct Face {
    std::string name;
    std::string person;  // in the friends' network
    std::int64_t avatar = 0;

    // As whoever is calling sees them.
    static Face Of(Call& call, std::int64_t id);
};

}  // namespace server
