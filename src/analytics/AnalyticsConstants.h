#pragma once

#include <string>
#include <utility>

#include "core/types/BoosterType.h"
#include "core/types/Match3Type.h"
#include "core/types/SoftCurrencyType.h"

namespace analytics {

// The words and numbers that whoever keeps account of the game understands.
struct AnalyticsConstants {
    using Product = std::pair<int, std::string>;  // number and name

    static constexpr const char* GS_PRODUCT_GOLD = "Coins";
    static constexpr int GS_PRODUCT_GOLD_ID = 1;
    static constexpr const char* GS_PRODUCT_LIVES = "Lives";
    static constexpr int GS_PRODUCT_LIVES_ID = 2;
    static constexpr const char* GS_PRODUCT_INFINITY_LIVES = "InfinityLives";
    static constexpr const char* GS_PRODUCT_KEYS = "Keys";  // stars
    static constexpr int GS_PRODUCT_KEYS_ID = 4;
    static constexpr const char* GS_PRODUCT_FOODCART = "FoodCart";  // any stall
    static constexpr int GS_PRODUCT_FOODCART_ID = 15;

    // How a product came to the player, or left.
    static constexpr int GS_PRODUCT_ACTION_RECEIVE = 1;
    static constexpr int GS_PRODUCT_ACTION_BUY = 3;
    static constexpr int GS_PRODUCT_ACTION_SEND = 5;  // on a friend's request
    static constexpr int GS_PRODUCT_ACTION_ACTIVATE = 6;
    static constexpr int GS_PRODUCT_ACTION_RECEIVED_AS_REWARD = 8;
    static constexpr int GS_PRODUCT_ACTION_RECEIVED_FROM_TRANSACTION = 15;
    static constexpr int GS_PRODUCT_ACITON_SPEND = 16;

    enum class ProductMovementAction {
        None = -1,
        Spend = 0,
        Transaction = 1,
        Received = 2,
        Rewarded = 3
    };

    // And where that was.
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_MAIN_LEVEL = 1;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_ANIMAL_LEVEL = 2;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_LOCATION = 4;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_STORE = 5;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_SOCIAL_PROFILE = 8;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_COLLELCT = 10;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_TIMER = 12;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_TRAINING_LEVEL = 16;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_BUSSINES_LEVEL = 17;
    static constexpr const char* GS_MOVEMENT_SOURCE_ID_LOCATION = "Location";
    static constexpr const char* GS_MOVEMENT_SOURCE_ID_MATCH3 = "Match3";
    static constexpr const char* GS_MOVEMENT_SOURCE_ID_FACEBOOK = "Facebook";

    static Product GetProductByBooster(core::BoosterType type);  // 0 and "" for some
    static Product GetProductByCurrency(core::SoftCurrencyType type);
    static int GetMovementSourceId(core::Match3Type type);
};

}  // namespace analytics
