#pragma once

#include <string>

namespace game {

// One entry of what the server gives: so much of the source with that product name.
struct RewardData {
    std::string type;
    int amount = 0;
};

}  // namespace game
