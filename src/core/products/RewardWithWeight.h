#pragma once

#include <memory>

#include "core/products/BaseReward.h"

namespace core {

// One of several, of which one is drawn.
struct RewardWithWeight {
    std::shared_ptr<BaseReward> reward;
    int weight = 0;
};

}  // namespace core
