#include "game/products/DTOProduct.h"

#include "engine/data/FieldText.h"
#include "game/GameController.h"
#include "match3/levels/LevelLoadController.h"

namespace game {

using game::GameController;
using match3::LevelLoadController;

static std::string PlayedLine() {
    std::string line = engine::NameOf(LevelLoadController::Match3Type);
    return LevelLoadController::Match3Type == core::Match3Type::Default
               ? line
               : line + "_" + LevelLoadController::LevelKey;
}

DTOProduct DTOProduct::InLevel(const analytics::AnalyticsConstants::Product& product, int amount) {
    return {.productId = product.first,
            .productName = product.second,
            .movement_source_type_id =
                analytics::AnalyticsConstants::GetMovementSourceId(LevelLoadController::Match3Type),
            .movement_source_id = analytics::AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_MATCH3,
            .amount = amount,
            .triggerId = std::to_string(LevelLoadController::CurrentLevel),
            .triggerSourceId = PlayedLine()};
}

DTOProduct DTOProduct::CoinsSpent(int price) {
    return {.productId = analytics::AnalyticsConstants::GS_PRODUCT_GOLD_ID,
            .productName = analytics::AnalyticsConstants::GS_PRODUCT_GOLD,
            .product_action_id = analytics::AnalyticsConstants::GS_PRODUCT_ACITON_SPEND,
            .amount = price,
            .priceCoins = price,
            .product_balance = GameController::Instance()->GetCoins(),
            .action = analytics::AnalyticsConstants::ProductMovementAction::Spend};
}

int DTOProduct::MainLevel() {
    return GameController::Instance()->GetMatch3Level();
}

int DTOProduct::MajorBundleVersion() {
    return settings::ResourceManager::GetGeneralSettings().MajorBundleVersionInt();
}

int DTOProduct::WorthInCoins() {
    const GameController& game = *GameController::Instance();
    const std::vector<int>& boosters = game.GetProgress().GetBoosters();
    int worth = game.GetCoins();
    for (std::size_t i = 0; game.BoostersSettings && i < boosters.size(); ++i) {
        worth += boosters[i] * game.BoostersSettings->GetBoosterPriceSingle(core::BoosterType(i));
    }
    return worth;
}

}  // namespace game
