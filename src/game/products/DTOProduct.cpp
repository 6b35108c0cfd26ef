#include "game/products/DTOProduct.h"

#include "analytics/AnalyticsController.h"
#include "core/util/Settings.h"
#include "engine/data/FieldText.h"
#include "game/Boosters.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "game/Purse.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/settings/BoostersSettings.h"
#include "settings/GeneralSettings.h"

namespace game {

using analytics::AnalyticsConstants;
static std::string PlayedLine() {
    const PlayedLevel& level = Place::Level();
    const std::string line = engine::NameOf(level.type);
    return level.type == core::Match3Type::Default ? line : line + "_" + level.key;
}

DTOProduct DTOProduct::Of(const AnalyticsConstants::Product& product, int amount, int balance) {
    return {.productId = product.first,
            .productName = product.second,
            .amount = amount,
            .product_balance = balance};
}

DTOProduct DTOProduct::Coins(int price) {
    return Of({AnalyticsConstants::GS_PRODUCT_GOLD_ID, AnalyticsConstants::GS_PRODUCT_GOLD}, price,
              Purse::Instance()->GetCoins())
        .Costing(price);
}

DTOProduct& DTOProduct::At(int sourceType, std::string sourceId) {
    movement_source_type_id = sourceType;
    movement_source_id = std::move(sourceId);
    return *this;
}

DTOProduct& DTOProduct::InLevel() {
    return At(AnalyticsConstants::GetMovementSourceId(Place::Level().type),
              AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_MATCH3)
        .For(std::to_string(Place::Level().number), PlayedLine());
}

DTOProduct& DTOProduct::For(std::string trigger, std::string triggerSource) {
    triggerId = std::move(trigger);
    triggerSourceId = std::move(triggerSource);
    return *this;
}

DTOProduct& DTOProduct::Costing(int coins) {
    priceCoins = coins;
    return *this;
}

// --- reporting

void DTOProduct::Report(Moved how) {
    using enum AnalyticsConstants::ProductMovementAction;
    struct Numbers {
        int id;
        AnalyticsConstants::ProductMovementAction action;
    };
    static constexpr Numbers of[] = {
        {AnalyticsConstants::GS_PRODUCT_ACITON_SPEND, Spend},
        {AnalyticsConstants::GS_PRODUCT_ACTION_ACTIVATE, Spend},
        {AnalyticsConstants::GS_PRODUCT_ACTION_BUY, Received},
        {AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVE, Received},
        {AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD, Received},
        {AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD, Rewarded},
        {AnalyticsConstants::GS_PRODUCT_ACTION_ACTIVATE, Received}};
    const Numbers& numbers = of[static_cast<int>(how)];
    product_action_id = numbers.id;
    action = numbers.action;
    Report();
}

void DTOProduct::Report() const {
    analytics::AnalyticsController::Call(&analytics::IProductHandler::ProductMovements, *this);
}

// --- the player at this moment

int DTOProduct::MainLevel() {
    return LevelLines::Instance()->GetMatch3Level();
}

int DTOProduct::MajorBundleVersion() {
    return core::Settings::Get<settings::GeneralSettings>().MajorBundleVersionInt();
}

int DTOProduct::WorthInCoins() {
    const std::vector<int>& owned = Saved<ProgressData>().GetBoosters();
    const BoostersSettings* prices = Boosters::Instance()->BoostersSettings;
    int worth = Purse::Instance()->GetCoins();
    for (std::size_t i = 0; prices && i < owned.size(); ++i) {
        worth += owned[i] * prices->GetBoosterPriceSingle(core::BoosterType(i));
    }
    return worth;
}

bool DTOProduct::HasEverPaid() {
    return IAPHistory::Saved().IsDepositor();
}

}  // namespace game
