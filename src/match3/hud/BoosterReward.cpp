#include "match3/hud/BoosterReward.h"

#include "engine/base/Text.h"
#include "engine/data/Fields.h"

namespace match3 {

void BoosterReward::ReceiveReward() {
    // Awaits GameController: AddBooster(_boosterType, GetAmount()).
}

std::string BoosterReward::GetUIPrefabName() const {
    for (auto& [name, value] : engine::TypeOf<BoosterType>().Names()) {
        if (value == static_cast<int>(_boosterType)) {
            return engine::Lower(name);
        }
    }
    return "";
}

std::string BoosterReward::GetUIPrefabNameSpecialOffers() const {
    return "booster_" + GetUIPrefabName();
}

std::pair<int, std::string> BoosterReward::GetProduct() const {
    switch (_boosterType) {
        case BoosterType::Lightning:
            return {9, "BoosterLightning"};
        case BoosterType::Hammer:
            return {11, "BoosterHammer"};
        case BoosterType::TwoBombs:
            return {8, "BoosterTwoBombs"};
        case BoosterType::DynamiteAndLightning:
            return {10, "BoosterDynamiteAndLightning"};
        default:
            return {0, ""};  // the statistics don't count the others as rewards
    }
}

std::pair<int, int> BoosterReward::GetProductBalance() const {
    // Awaits GameController: how many of them the player has, in place of 0.
    return {GetProduct().first, 0};
}

}  // namespace match3
