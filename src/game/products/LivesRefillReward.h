#pragma once

#include "game/products/BaseReward.h"

namespace game {

// All lives that are missing, whatever the amount.
class LivesRefillReward : public BaseReward {
public:
    using BaseReward::BaseReward;

    void ReceiveReward() override;
    std::string GetUIPrefabName() const override { return "lives_refill"; }
    std::pair<int, std::string> GetProduct() const override;
    std::pair<int, int> GetProductBalance() const override;
};

}  // namespace game
