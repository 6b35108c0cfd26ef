#pragma once

#include "core/types/BoosterType.h"
#include "game/products/BaseReward.h"

namespace game {

class BoosterReward : public game::BaseReward {
public:
    BoosterReward(core::BoosterType type, int amount) : BaseReward(amount), _boosterType(type) {}

    core::BoosterType GetBoosterType() const { return _boosterType; }

    void ReceiveReward() override;
    std::string GetUIPrefabName() const override;
    std::string GetUIPrefabNameSpecialOffers() const override;
    std::pair<int, std::string> GetProduct() const override;
    std::pair<int, int> GetProductBalance() const override;

private:
    core::BoosterType _boosterType;
};

}  // namespace game
