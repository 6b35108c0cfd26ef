/*
 * Declares a reward that consists of boosters of one kind.
 */
#pragma once

#include "core/products/BaseReward.h"
#include "match3/hud/BoosterType.h"

namespace match3 {

// The type is set once, in the constructor, and has no setter; the amount lies in the base class.
// The overrides derive their names and numbers from these two.
class BoosterReward : public core::BaseReward {
public:
    BoosterReward(BoosterType type, int amount) : BaseReward(amount), _boosterType(type) {}

    BoosterType GetBoosterType() const { return _boosterType; }

    void ReceiveReward() override;
    std::string GetUIPrefabName() const override;
    std::string GetUIPrefabNameSpecialOffers() const override;
    std::pair<int, std::string> GetProduct() const override;
    std::pair<int, int> GetProductBalance() const override;

private:
    BoosterType _boosterType;
};

}  // namespace match3
