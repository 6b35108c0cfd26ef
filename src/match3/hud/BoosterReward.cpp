/*
 * Gives the player an amount of one booster and describes it for windows and statistics.
 * ReceiveReward adds to the stock in GameController, and GetProductBalance reads the same stock
 * back.
 */
#include "match3/hud/BoosterReward.h"

#include "core/game/GameController.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"

namespace match3 {

void BoosterReward::ReceiveReward() {
    core::GameController::Instance()->AddBooster(_boosterType, GetAmount());
}

// Made from the name of the type in small letters, so renaming a type also changes the names asked
// for here and in special offers.
std::string BoosterReward::GetUIPrefabName() const {
    return engine::Lower(engine::NameOf(_boosterType));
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
    // Pairs the id from GetProduct with the stock at this moment, so it includes the reward only
    // after ReceiveReward.
    return {GetProduct().first, core::GameController::Instance()->GetBoosterCount(_boosterType)};
}

}  // namespace match3
