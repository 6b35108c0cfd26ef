#pragma once

namespace game {

// Names by which packs are found. {0} and {1} are filled in.
struct ProductsConstants {
    static constexpr const char* PRODUCTS_PACK_STORAGE = "ProductsPackStorage";
    static constexpr const char* REWARD_PREFABS = "RewardPrefabs";

    static constexpr const char* PACK_MISSING_FOR_N_DAYS = "MissingFor{0}DaysGifts";
    static constexpr const char* PACK_DAY_N_COMPLETE = "{0}Day{1}Reward";  // chapter, day
    static constexpr const char* PACK_CHAPTER_N_COMPLETE = "{0}Reward";
    static constexpr const char* PACK_DAILY_BONUS = "DailyBonus{0}";

    // What goes on with a lost level, for coins or as a present.
    static constexpr const char* PACK_OUT_OF_MOVES = "OutOfMovesProducts";
    static constexpr const char* PACK_OUT_OF_MOVES_FREE = "OutOfMovesFreeProducts";
    static constexpr const char* PACK_LIZZARD_RUN_AWAY = "LizzardsRunAwayProducts";
};

}  // namespace game
