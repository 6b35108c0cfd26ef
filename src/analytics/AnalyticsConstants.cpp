/*
 * Translates the game's own kinds of boosters, currencies, levels and purchase sources into the
 * numbers and names that reports use. Every lookup is a plain switch, table or comparison without
 * state, so calls may come in any order. What a lookup doesn't list is not an error but gets a
 * fallback, and that differs from one to the next: 0, the main level, -1, or the value's own
 * number and name.
 */
#include "analytics/AnalyticsConstants.h"

#include <algorithm>
#include <iterator>

#include "engine/data/FieldText.h"

namespace analytics {

using core::BoosterType;
using core::Match3Type;
using core::SoftCurrencyType;

NAMES(AnalyticsConstants::ProductMovementAction, None, Spend, Transaction, Received, Rewarded)

AnalyticsConstants::Product AnalyticsConstants::GetProductByBooster(BoosterType type) {
    switch (type) {
        case BoosterType::TwoBombs:
            return {GS_PRODUCT_BOOSTER_TWO_BOMBS_ID, GS_PRODUCT_BOOSTER_TWO_BOMBS};
        case BoosterType::Lightning:
            return {GS_PRODUCT_BOOSTER_LIGHTING_ID, GS_PRODUCT_BOOSTER_LIGHTING};
        case BoosterType::DynamiteAndLightning:
            return {GS_PRODUCT_BOOSTER_DYNAMITE_AND_LIGHTING_ID,
                    GS_PRODUCT_BOOSTER_DYNAMITE_AND_LIGHTING};
        case BoosterType::Hammer:
            return {GS_PRODUCT_BOOSTER_HAMMER_ID, GS_PRODUCT_BOOSTER_HAMMER};
        case BoosterType::CrossRocket:
            return {GS_PRODUCT_BOOSTER_CROSS_ROCKET_ID, GS_PRODUCT_BOOSTER_CROSS_ROCKET};
        case BoosterType::Glove:
            return {GS_PRODUCT_BOOSTER_GLOVE_ID, GS_PRODUCT_BOOSTER_GLOVE};
        default:
            // No product in the header has the number 0, so it can't be mistaken for one.
            return {0, ""};
    }
}

// A count of its own, apart from the product numbers: TwoBombs is 1 here and 8 there.
int AnalyticsConstants::GetBoosterId(BoosterType type) {
    switch (type) {
        case BoosterType::TwoBombs:
            return 1;
        case BoosterType::Lightning:
            return 2;
        case BoosterType::DynamiteAndLightning:
            return 3;
        case BoosterType::Hammer:
            return 4;
        default:
            return 0;
    }
}

AnalyticsConstants::Product AnalyticsConstants::GetProductByCurrency(SoftCurrencyType type) {
    switch (type) {
        case SoftCurrencyType::Stars:
            return {GS_PRODUCT_KEYS_ID, GS_PRODUCT_KEYS};
        case SoftCurrencyType::Coins:
            return {GS_PRODUCT_GOLD_ID, GS_PRODUCT_GOLD};
        default:
            // Other currencies are reported under their enum value and name, so renumbering or
            // renaming the enum changes the reports.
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

// Not interchangeable with GetMovementSourceId(): Additional is 9 here and 2 there.
int AnalyticsConstants::GetLevelTypeId(Match3Type type) {
    switch (type) {
        case Match3Type::Additional:
            return GS_LEVEL_TYPE_ID_ANIMAL;
        case Match3Type::Training:
            return GS_LEVEL_TYPE_ID_TRAINING;
        case Match3Type::Business:
            return GS_LEVEL_TYPE_ID_BUSSINES;
        default:
            return GS_LEVEL_TYPE_ID_MAIN;
    }
}

// The number is the place in the table, counted from 1: "business" is 1, "shop" is 2, "timed_up"
// is 13. Inserting or moving an entry renumbers those after it, so a new one belongs at the end.
int AnalyticsConstants::GetSourceIDInt(std::string_view source) {
    static constexpr std::string_view Sources[] = {BUY_IAP_SOURCE_ID_BUSINESS,
                                                   BUY_IAP_SOURCE_ID_SHOP,
                                                   BUY_IAP_SOURCE_ID_CUSTOMIZATION,
                                                   BUY_IAP_SOURCE_ID_GET_MORE_LIVES,
                                                   BUY_IAP_SOURCE_ID_PANDA_BANK,
                                                   BUY_IAP_SOURCE_ID_SPEED_UP,
                                                   BUY_IAP_SOURCE_ID_BUY_BOOSTERS_BEFORE_MATCH3,
                                                   BUY_IAP_SOURCE_ID_BUY_BOOSTERS_HAMMER,
                                                   BUY_IAP_SOURCE_ID_BUY_BOOSTERS_AFTER_FAIL,
                                                   BUY_IAP_SOURCE_ID_OUT_OF_MOVES,
                                                   BUY_IAP_SOURCE_ID_BALOONS_FAIL,
                                                   BUY_IAP_SOURCE_ID_NOOB_HELP,
                                                   BUY_IAP_SOURCE_ID_TIMED_UP};
    // Comparing as string_view matches the characters and not the pointers, so a text built at run
    // time is found too. Case counts.
    const auto found = std::ranges::find(Sources, source);
    return found == std::end(Sources) ? -1 : static_cast<int>(found - Sources) + 1;
}

// The first stall sold hot dogs, and statistics know it by another name.
std::string AnalyticsConstants::GetBusinessName(const std::string& name) {
    // Only the exact name is replaced; others come back as they were given.
    return name == "HotDogBus" ? GS_PRODUCT_FOODCART : name;
}

}  // namespace analytics
