#pragma once

#include "game/products/BaseReward.h"

namespace game {

// Seconds in which lost levels cost no life.
class UnlimitedLivesReward : public BaseReward {
public:
    using BaseReward::BaseReward;

    void ReceiveReward() override;
    std::string GetUIPrefabName() const override { return "unlimitedlives"; }
    std::pair<int, std::string> GetProduct() const override;
    std::pair<int, int> GetProductBalance() const override;

    // "26 h 5 min" in the player's language; empty for a negative time.
    static std::string GetLeftTime(int seconds);
};

}  // namespace game
