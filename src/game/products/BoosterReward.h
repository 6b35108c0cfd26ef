#pragma once

#include "game/products/BaseReward.h"
#include "match3/boosters/BoosterType.h"

namespace game {

class BoosterReward : public game::BaseReward {
public:
    BoosterReward(match3::BoosterType type, int amount) : BaseReward(amount), _boosterType(type) {}

    match3::BoosterType GetBoosterType() const { return _boosterType; }

    void ReceiveReward() override;
    std::string GetUIPrefabName() const override;
    std::string GetUIPrefabNameSpecialOffers() const override;
    std::pair<int, std::string> GetProduct() const override;
    std::pair<int, int> GetProductBalance() const override;

private:
    match3::BoosterType _boosterType;
};

}  // namespace game
