#pragma once

#include "game/products/BaseReward.h"

namespace game {

// A scene of the story. The amount is its number among the rewards of the purchase settings; one
// that isn't there gives nothing.
class CutsceneReward : public BaseReward {
public:
    using BaseReward::BaseReward;

    // Awaits IAPSettings: look for its reward of that number at construction. ReceiveReward()
    // starts its cutscene, and with a callback calls that at the end; its name is that of the view
    // and of the product.
    void ReceiveReward() override {}
    std::string GetUIPrefabName() const override { return ""; }
    std::pair<int, std::string> GetProduct() const override { return {-1, ""}; }
    std::pair<int, int> GetProductBalance() const override { return {-1, -1}; }
};

}  // namespace game
