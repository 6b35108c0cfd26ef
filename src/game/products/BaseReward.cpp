#include "game/products/BaseReward.h"

#include "engine/data/Fields.h"
#include "game/products/BoosterReward.h"
#include "game/products/CoinsReward.h"
#include "game/products/CutsceneReward.h"
#include "game/products/LivesRefillReward.h"
#include "game/products/OneLiveRefillReward.h"
#include "game/products/RandomCoinsReward.h"
#include "game/products/UnlimitedLivesReward.h"

namespace game {

using core::BoosterType;
using game::BoosterReward;

NAMES(RewardType, Coins, BoosterHammer, BoosterTwoBombs, BoosterLightning,
      BoosterDynamiteAndLightning, LivesRefill, OneLiveRefill, RandomCoins, Lives, UnlimitedLives,
      BoosterCrossRocket, BoosterGlove, Cutscene, DiceTickets)

std::unique_ptr<BaseReward> BaseReward::CreateRewardByType(RewardType type, int amount) {
    switch (type) {
        case RewardType::BoosterHammer:
            return std::make_unique<BoosterReward>(BoosterType::Hammer, amount);
        case RewardType::BoosterTwoBombs:
            return std::make_unique<BoosterReward>(BoosterType::TwoBombs, amount);
        case RewardType::BoosterLightning:
            return std::make_unique<BoosterReward>(BoosterType::Lightning, amount);
        case RewardType::BoosterDynamiteAndLightning:
            return std::make_unique<BoosterReward>(BoosterType::DynamiteAndLightning, amount);
        case RewardType::BoosterCrossRocket:
            return std::make_unique<BoosterReward>(BoosterType::CrossRocket, amount);
        case RewardType::BoosterGlove:
            return std::make_unique<BoosterReward>(BoosterType::Glove, amount);
        case RewardType::LivesRefill:
            return std::make_unique<LivesRefillReward>(amount);
        case RewardType::OneLiveRefill:
            return std::make_unique<OneLiveRefillReward>(amount);
        case RewardType::RandomCoins:
            return std::make_unique<RandomCoinsReward>(amount);
        case RewardType::UnlimitedLives:
            return std::make_unique<UnlimitedLivesReward>(amount);
        case RewardType::Cutscene:
            return std::make_unique<CutsceneReward>(amount);
        default:
            return std::make_unique<CoinsReward>(amount);
    }
}

}  // namespace game
