#pragma once

#include "core/products/CoinsReward.h"

namespace core {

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

}  // namespace core
