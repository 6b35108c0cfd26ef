#include "match3/levels/BoosterUse.h"

#include "game/Boosters.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "game/save/StorageController.h"
#include "game/settings/BoostersSettings.h"
#include "match3/events/Handlers.h"

namespace match3 {

using analytics::AnalyticsConstants;
using core::BoosterType;
using game::Boosters;
using game::DTOProduct;
using game::Moved;

void UseBooster(BoosterType type, Slot* target) {
    Boosters& boosters = *Boosters::Instance();
    if (boosters.IsActiveUnlimitedBooster(type)) {
        auto seconds = static_cast<float>(boosters.GetUnlimBoosterSecondsLeft(type));
        EventManager::Notify(&IUnlimitedBoosterHandler::UseUnlimitedBooster, type, seconds);
        return;
    }
    if (boosters.GetBoosterCount(type) < 1) {
        return;
    }
    boosters.AddBooster(type, -1);
    game::StorageController::Instance()->SaveAll(game::FromMatch3::Yes);
    EventManager::Notify(&IBoosterHandler::UseBooster, type, 1, target);
    DTOProduct::Of(AnalyticsConstants::GetProductByBooster(type), 1, boosters.GetBoosterCount(type))
        .InLevel()
        .Report(Moved::Used);
}

bool TryBuy3Boosters(BoosterType type, int count, const std::string& sourceId,
                     std::optional<int> agreedPrice) {
    Boosters& boosters = *Boosters::Instance();
    int price = agreedPrice.value_or(boosters.BoostersSettings->GetBoosterPrice(type));
    if (!game::Purse::Instance()->TrySpendCoins(price)) {
        return false;
    }
    boosters.AddBooster(type, count);
    game::StorageController::Instance()->SaveAll(game::FromMatch3::Yes);
    const AnalyticsConstants::Product booster = AnalyticsConstants::GetProductByBooster(type);
    DTOProduct::Coins(price).InLevel().For(booster.second, sourceId).Report(Moved::Spent);
    DTOProduct::Of(booster, count, boosters.GetBoosterCount(type))
        .InLevel()
        .For(AnalyticsConstants::GS_PRODUCT_GOLD, "Buy")
        .Costing(price)
        .Report(Moved::Bought);
    return true;
}

}  // namespace match3
