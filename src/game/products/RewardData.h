#pragma once

#include <string>

#include "engine/data/Fields.h"

namespace game {

// One entry of what the server gives: so much of the source with that product name.
struct RewardData {
    REFLECTED()
    std::string type;
    int amount = 0;
};

}  // namespace game
