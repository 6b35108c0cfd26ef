#include <stdexcept>

#include "analytics/AnalyticsController.h"
#include "game/GameController.h"
#include "game/products/DTOProduct.h"

namespace game {

using analytics::AnalyticsConstants;
using analytics::AnalyticsController;

bool GameController::HasCurrencyAmount(int count, core::SoftCurrencyType type) const {
    return GetCurrency(type) >= count;
}

void GameController::AddCurrency(int amount, core::SoftCurrencyType type, IgnoreSave ignoreSave,
                                 InvokeUpdate invokeUpdate) {
    int old = GetCurrency(type);
    GetProgress().AddCurrency(amount, type);
    if (ignoreSave == IgnoreSave::No) {
        StorageController::Instance()->SaveAll(FromMatch3::No);
    } else if (type == core::SoftCurrencyType::Coins) {
        GetProgress().Update();
    }
    if (invokeUpdate == InvokeUpdate::Yes) {
        InvokeCurrencyChanged(type, {old, GetCurrency(type)});
    }
}

void GameController::InvokeCurrencyChanged(core::SoftCurrencyType type,
                                           const core::ValueChangedArgs<int>& change) {
    OnCurrencyChanged(type, change);
}

// --- checked

static void RefuseNegative(int amount, const char* message) {
    if (amount < 0) {
        throw std::invalid_argument(message);
    }
}

static constexpr const char* NegativeAdded = "stars to add must be greater or equal than zero";
static constexpr const char* NegativeTaken =
    "stars to substract must be greater or equal than zero";

void GameController::AddCurrency(int amount, core::SoftCurrencyType type) {
    RefuseNegative(amount, NegativeAdded);
    AddCurrency(amount, type, IgnoreSave::Yes, InvokeUpdate::Yes);
}

void GameController::AddCurrencyWithoutUpdate(int amount, core::SoftCurrencyType type) {
    RefuseNegative(amount, NegativeAdded);
    AddCurrency(amount, type, IgnoreSave::Yes, InvokeUpdate::No);
}

bool GameController::TrySubstractCurrency(int amount, core::SoftCurrencyType type) {
    RefuseNegative(amount, NegativeTaken);
    bool enough = HasCurrencyAmount(amount, type);
    if (enough) {
        SubstractCurrency(amount, type);
    }
    return enough;
}

bool GameController::TrySubstractCurrencyWithoutUpdate(int amount, core::SoftCurrencyType type) {
    RefuseNegative(amount, NegativeTaken);
    bool enough = HasCurrencyAmount(amount, type);
    if (enough) {
        AddCurrency(-amount, type, IgnoreSave::Yes, InvokeUpdate::No);
    }
    return enough;
}

void GameController::SubstractCurrency(int count, core::SoftCurrencyType type) {
    AddCurrency(-count, type, IgnoreSave::Yes, InvokeUpdate::Yes);
}

bool GameController::TrySubstractStarsFromArea(int amount, const std::string& /*areaKey*/) {
    RefuseNegative(amount, NegativeTaken);
    // Awaits AnimalAreaController: TrySubstractCoins(amount) of the area that has the key.
    throw std::invalid_argument("AnimalAreaData not found");
}

void GameController::SetCurrency(int value, core::SoftCurrencyType type) {
    int missing = std::max(value, 0) - GetCurrency(type);
    if (missing < 0) {
        TrySubstractCurrency(-missing, type);
    } else {
        AddCurrency(missing, type);
    }
}

void GameController::SetZeroCurrency(core::SoftCurrencyType type) {
    SetCurrency(0, type);
}

void GameController::ResetCurrency(core::SoftCurrencyType type) {
    if (HasCurrency(type)) {
        SetCurrency(0, type);
    }
    GetProgress().ResetCurrency(type);
}

// --- coins, stars, rewards

void GameController::AddCoins(int amount, IgnoreSave ignoreSave, InvokeUpdate invokeUpdate) {
    if (amount < 0) {
        GetProgress().SpendDevToDevCoins(-amount);
    }
    AddCurrency(amount, core::SoftCurrencyType::Coins, ignoreSave, invokeUpdate);
}

void GameController::AddStars(int amount, IgnoreSave ignoreSave) {
    AddCurrency(amount, core::SoftCurrencyType::Stars, ignoreSave, InvokeUpdate::Yes);
}

void GameController::AddRewardCoins(int amount) {
    AddCoins(amount, IgnoreSave::No, InvokeUpdate::Yes);
}

bool GameController::TrySpendCoins(int amount) {
    bool enough = amount >= 0 && GetCoins() >= amount;
    if (enough) {
        AddCoins(-amount, IgnoreSave::No, InvokeUpdate::Yes);
    }
    return enough;
}

void GameController::AddRewardCurrency(int amount, core::SoftCurrencyType type) {
    AddCurrency(amount, type, IgnoreSave::No, InvokeUpdate::Yes);
    auto [id, name] = AnalyticsConstants::GetProductByCurrency(type);
    AnalyticsController::Call(
        &analytics::IProductHandler::ProductMovements,
        {.productId = id,
         .productName = name,
         .product_action_id = AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD,
         .movement_source_type_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
         .movement_source_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION,
         .amount = amount,
         .product_balance = GetCurrency(type),
         .triggerId = "unlock_area",
         .triggerSourceId = "location",
         .action = AnalyticsConstants::ProductMovementAction::Rewarded});
}

bool GameController::TryAddRewardFBCoins(int amount) {
    if (GetProgress().GiveFBGift) {
        return false;
    }
    GetProgress().GiveFBGift = true;
    AddRewardCoins(amount);
    AnalyticsController::Call(
        &analytics::IProductHandler::ProductMovements,
        {.productId = AnalyticsConstants::GS_PRODUCT_GOLD_ID,
         .productName = AnalyticsConstants::GS_PRODUCT_GOLD,
         .product_action_id = AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD,
         .movement_source_type_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_SOCIAL_PROFILE,
         .movement_source_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_FACEBOOK,
         .amount = amount,
         .isReward = true,
         .product_balance = GetCoins(),
         .triggerId = "first_login",
         .triggerSourceId = "facebook",
         .action = AnalyticsConstants::ProductMovementAction::Rewarded});
    return true;
}

}  // namespace game
