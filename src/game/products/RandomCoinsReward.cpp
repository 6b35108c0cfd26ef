#include "game/products/RandomCoinsReward.h"

#include "engine/base/Random.h"
#include "game/Purse.h"

namespace game {

void RandomCoinsReward::ReceiveReward() {
    int coins = engine::Random::Rules().Range(_minCoins, _maxCoins + 1);
    Purse::Instance()->AddRewardCoins(coins);
}

std::string RandomCoinsReward::GetUIPrefabName() const {
    throw std::logic_error("a random number of coins has no view");
}

bool RandomCoinsReward::ReadAdditionalParamsFromXml(const engine::Xml& xml) {
    _minCoins = std::stoi(xml.Attribute("mincoins"));
    _maxCoins = std::stoi(xml.Attribute("maxcoins"));
    return CoinsReward::ReadAdditionalParamsFromXml(xml);
}

}  // namespace game
