#pragma once

#include "game/products/BaseReward.h"

namespace game {

class CoinsReward : public BaseReward {
public:
    using BaseReward::BaseReward;

    void ReceiveReward() override;
    std::string GetUIPrefabName() const override { return "coins"; }
    std::pair<int, std::string> GetProduct() const override;
    std::pair<int, int> GetProductBalance() const override;
};

}  // namespace game
