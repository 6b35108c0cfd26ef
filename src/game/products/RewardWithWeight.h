#pragma once

#include <memory>

#include "game/products/BaseReward.h"

namespace game {

// One of several, of which one is drawn.
struct RewardWithWeight {
    std::shared_ptr<BaseReward> reward;
    int weight = 0;
};

}  // namespace game
