#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "game/GameController.h"
#include "game/products/DTOProduct.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelLoadController.h"

namespace game {

using analytics::AnalyticsConstants;
using analytics::AnalyticsController;
using analytics::IProductHandler;
using core::BoosterType;
using game::DTOProduct;
using match3::LevelLoadController;

std::map<BoosterType, int> GameController::GetBoosters() const {
    std::map<BoosterType, int> counts;
    for (BoosterType type : {BoosterType::TwoBombs, BoosterType::Lightning,
                             BoosterType::DynamiteAndLightning, BoosterType::Hammer}) {
        counts[type] = GetBoosterCount(type);
    }
    return counts;
}

bool GameController::IsBoosterLocked(BoosterType type) const {
    return GetMatch3Level() < BoostersSettings->GetBoosterMinMatch3Level(type);
}

void GameController::AddBooster(BoosterType type, int amount) {
    GetProgress().AddBooster(type, amount);
}

void GameController::SelectBooster(BoosterType type) {
    if (std::ranges::find(_selectedBoosters, type) == _selectedBoosters.end()) {
        _selectedBoosters.push_back(type);
    }
}

bool GameController::IsBoosterSelected(BoosterType type) const {
    return std::ranges::find(_selectedBoosters, type) != _selectedBoosters.end() &&
           (GetBoosterCount(type) > 0 || IsActiveUnlimitedBooster(type));
}

bool GameController::IsActiveUnlimitedBooster(BoosterType type) const {
    return GetProgress().IsActiveUnlimBooster(type);
}

void GameController::ActivateUnlimBooster(BoosterType type, int seconds) {
    GetProgress().ActivateUnlimBooster(type, seconds);
}

int GameController::GetUnlimBoosterSecondsLeft(BoosterType type) const {
    return GetProgress().GetUnlimBoosterSecondsLeft(type);
}

void GameController::ResetUnlimitedBooster(BoosterType type) {
    GetProgress().ResetUnlimitedBooster(type);
}

// --- used and bought

void GameController::UseBooster(BoosterType type, match3::Slot* target) {
    if (IsActiveUnlimitedBooster(type)) {
        auto seconds = static_cast<float>(GetUnlimBoosterSecondsLeft(type));
        match3::EventManager::Notify(&match3::IUnlimitedBoosterHandler::UseUnlimitedBooster, type,
                                     seconds);
        return;
    }
    if (GetBoosterCount(type) < 1) {
        return;
    }
    AddBooster(type, -1);
    StorageController::Instance()->SaveAll(FromMatch3::Yes);
    match3::EventManager::Notify(&match3::IBoosterHandler::UseBooster, type, 1, target);
    DTOProduct used = DTOProduct::InLevel(AnalyticsConstants::GetProductByBooster(type), 1);
    used.product_action_id = AnalyticsConstants::GS_PRODUCT_ACTION_ACTIVATE;
    used.product_balance = GetBoosterCount(type);
    AnalyticsController::Call(&IProductHandler::ProductMovements, used);
}

bool GameController::TryBuy3Boosters(BoosterType type, int count, const std::string& sourceId,
                                     std::optional<int> agreedPrice) {
    int price = agreedPrice.value_or(BoostersSettings->GetBoosterPrice(type));
    if (!TrySpendCoins(price)) {
        return false;
    }
    AddBooster(type, count);
    auto [id, name] = AnalyticsConstants::GetProductByBooster(type);
    int level = AnalyticsConstants::GetMovementSourceId(LevelLoadController::Match3Type);
    DTOProduct paid = DTOProduct::CoinsSpent(price);
    paid.movement_source_type_id = level;
    paid.movement_source_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_MATCH3;
    paid.triggerId = name;
    paid.triggerSourceId = sourceId;
    AnalyticsController::Call(&IProductHandler::ProductMovements, paid);
    AnalyticsController::Call(
        &IProductHandler::ProductMovements,
        {.productId = id,
         .productName = name,
         .product_action_id = AnalyticsConstants::GS_PRODUCT_ACTION_BUY,
         .movement_source_type_id = level,
         .movement_source_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_MATCH3,
         .amount = count,
         .priceCoins = price,
         .product_balance = GetBoosterCount(type),
         .triggerId = AnalyticsConstants::GS_PRODUCT_GOLD,
         .triggerSourceId = "Buy",
         .action = AnalyticsConstants::ProductMovementAction::Received});
    return true;
}

// Some are given when the level is reached from which they can be used.
void GameController::AddBoostersReward() {
    constexpr int Given = 3;
    BoosterType type;
    if (!BoostersSettings->IsNewBoosterUnlocked(GetMatch3Level(), type) ||
        LevelLoadController::Match3Type != core::Match3Type::Default) {
        return;
    }
    AddBooster(type, Given);
    // Awaits FUEController: schedule the booster's tutorial, GetUnlockBoosterFUEKey(type).
    DTOProduct given = DTOProduct::InLevel(AnalyticsConstants::GetProductByBooster(type), Given);
    given.product_action_id = AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD;
    given.product_balance = GetBoosterCount(type);
    given.action = AnalyticsConstants::ProductMovementAction::Rewarded;
    AnalyticsController::Call(&IProductHandler::ProductMovements, given);
}

}  // namespace game
