#pragma once

#include "game/products/CoinsReward.h"

namespace game {

// Between so and so many coins. Nothing shows it.
class RandomCoinsReward : public CoinsReward {
public:
    using CoinsReward::CoinsReward;

    void ReceiveReward() override;
    std::string GetUIPrefabName() const override;  // throws
    bool ReadAdditionalParamsFromXml(const engine::Xml& xml) override;

private:
    int _minCoins = 0;
    int _maxCoins = 0;
};

}  // namespace game
