#include "game/products/BoosterReward.h"

#include "engine/base/Text.h"
#include "engine/data/FieldText.h"
#include "game/Boosters.h"

namespace game {

void BoosterReward::ReceiveReward() {
    Boosters::Instance()->AddBooster(_boosterType, GetAmount());
}

std::string BoosterReward::GetUIPrefabName() const {
    return engine::Lower(engine::NameOf(_boosterType));
}

std::string BoosterReward::GetUIPrefabNameSpecialOffers() const {
    return "booster_" + GetUIPrefabName();
}

std::pair<int, std::string> BoosterReward::GetProduct() const {
    switch (_boosterType) {
        case core::BoosterType::Lightning:
            return {9, "BoosterLightning"};
        case core::BoosterType::Hammer:
            return {11, "BoosterHammer"};
        case core::BoosterType::TwoBombs:
            return {8, "BoosterTwoBombs"};
        case core::BoosterType::DynamiteAndLightning:
            return {10, "BoosterDynamiteAndLightning"};
        default:
            return {0, ""};  // the statistics don't count the others as rewards
    }
}

std::pair<int, int> BoosterReward::GetProductBalance() const {
    return {GetProduct().first, Boosters::Instance()->GetBoosterCount(_boosterType)};
}

}  // namespace game
