#include "analytics/AnalyticsConstants.h"

#include "engine/data/FieldText.h"

namespace analytics {

using core::BoosterType;
using core::Match3Type;
using core::SoftCurrencyType;

AnalyticsConstants::Product AnalyticsConstants::GetProductByBooster(BoosterType type) {
    switch (type) {
        case BoosterType::TwoBombs:
            return {8, "BoosterTwoBombs"};
        case BoosterType::Lightning:
            return {9, "BoosterLightning"};
        case BoosterType::DynamiteAndLightning:
            return {10, "BoosterDynamiteAndLightning"};
        case BoosterType::Hammer:
            return {11, "BoosterHammer"};
        case BoosterType::CrossRocket:
            return {17, "BoosterCrossRocket"};
        case BoosterType::Glove:
            return {20, "BoosterGlove"};
        default:
            return {0, ""};
    }
}

AnalyticsConstants::Product AnalyticsConstants::GetProductByCurrency(SoftCurrencyType type) {
    switch (type) {
        case SoftCurrencyType::Stars:
            return {GS_PRODUCT_KEYS_ID, GS_PRODUCT_KEYS};
        case SoftCurrencyType::Coins:
            return {GS_PRODUCT_GOLD_ID, GS_PRODUCT_GOLD};
        default:
            return {static_cast<int>(type), engine::NameOf(type)};
    }
}

int AnalyticsConstants::GetMovementSourceId(Match3Type type) {
    switch (type) {
        case Match3Type::Additional:
            return GS_MOVEMENT_SOURCE_TYPE_ANIMAL_LEVEL;
        case Match3Type::Training:
            return GS_MOVEMENT_SOURCE_TYPE_TRAINING_LEVEL;
        case Match3Type::Business:
            return GS_MOVEMENT_SOURCE_TYPE_BUSSINES_LEVEL;
        default:
            return GS_MOVEMENT_SOURCE_TYPE_MAIN_LEVEL;
    }
}

}  // namespace analytics
