/*
 * Holds the fixed vocabulary of the reports: numbers and texts for products, movements, levels,
 * payments and purchase sources, with a few static functions that pick the right one for a value
 * of the game's own enums. There is no state, and nothing has to be set up first. The groups
 * number their entries independently, so the same number means different things in different
 * groups, and a constant is only meaningful in the field it was made for. Some texts are patterns
 * with places such as {0}, which have to be filled before use.
 */
#pragma once

#include <string>
#include <string_view>
#include <utility>

#include "analytics/AnalyticsWords.h"
#include "core/types/BoosterType.h"
#include "core/types/Match3Type.h"
#include "core/types/SoftCurrencyType.h"

namespace analytics {

// The words and numbers that whoever keeps account of the game understands. They are agreed upon
// with others: a slip of the pen in one of them stays.
struct AnalyticsConstants : AnalyticsWords {
    using Product = std::pair<int, std::string>;  // number and name

    static constexpr int GetNetworkID() { return 8; }

    // Hammer gives 11 and "BoosterHammer". Check the number before reporting, since a booster
    // without an entry still returns a pair.
    static Product GetProductByBooster(core::BoosterType type);  // 0 and "" for some
    // CrossRocket and Glove are among those that get 0, although they do have product numbers, 17
    // and 20.
    static int GetBoosterId(core::BoosterType type);             // 1 to 4; 0 for the others
    // Stars come back as 4 and "Keys", Coins as 1 and "Coins".
    static Product GetProductByCurrency(core::SoftCurrencyType type);
    // A kind of level it doesn't list counts as the main level, so a new Match3Type goes unnoticed
    // until it gets a case of its own.
    static int GetMovementSourceId(core::Match3Type type);
    // Falls back to the main level as well, so a new kind needs a case in both functions.
    static int GetLevelTypeId(core::Match3Type type);
    // From 1 to 13 for the BUY_IAP_SOURCE_ID texts below. 0 is never returned, so test for -1 and
    // not for zero.
    static int GetSourceIDInt(std::string_view source);  // -1: it isn't one of a purchase
    static std::string GetBusinessName(const std::string& name);

    // What the player has. Stalls are a FoodCart, stars are Keys.
    static constexpr const char* GS_PRODUCT_GOLD = "Coins";
    // Number and name are separate constants, and nothing ties them together but their names.
    // Change or add them as a pair.
    static constexpr int GS_PRODUCT_GOLD_ID = 1;
    static constexpr const char* GS_PRODUCT_LIVES = "Lives";
    static constexpr int GS_PRODUCT_LIVES_ID = 2;
    static constexpr const char* GS_PRODUCT_PICTURES = "Pictures";
    static constexpr int GS_PRODUCT_PICTURES_ID = 3;
    static constexpr const char* GS_PRODUCT_KEYS = "Keys";
    static constexpr int GS_PRODUCT_KEYS_ID = 4;
    static constexpr const char* GS_PRODUCT_MOVES = "Moves";
    static constexpr int GS_PRODUCT_MOVES_ID = 5;
    static constexpr const char* GS_PRODUCT_RAKES = "Rakes";
    static constexpr int GS_PRODUCT_RAKES_ID = 6;
    static constexpr const char* GS_PRODUCT_SWITCHERS = "Switchers";
    static constexpr int GS_PRODUCT_SWITCHERS_ID = 7;
    static constexpr const char* GS_PRODUCT_BOOSTER_TWO_BOMBS = "BoosterTwoBombs";
    // The booster products, 8 to 11 and later 17 and 20, are the ones GetProductByBooster() hands
    // out. A new booster needs its pair here and a case there.
    static constexpr int GS_PRODUCT_BOOSTER_TWO_BOMBS_ID = 8;
    static constexpr const char* GS_PRODUCT_BOOSTER_LIGHTING = "BoosterLightning";
    static constexpr int GS_PRODUCT_BOOSTER_LIGHTING_ID = 9;
    static constexpr const char* GS_PRODUCT_BOOSTER_DYNAMITE_AND_LIGHTING =
        "BoosterDynamiteAndLightning";
    static constexpr int GS_PRODUCT_BOOSTER_DYNAMITE_AND_LIGHTING_ID = 10;
    static constexpr const char* GS_PRODUCT_BOOSTER_HAMMER = "BoosterHammer";
    static constexpr int GS_PRODUCT_BOOSTER_HAMMER_ID = 11;
    static constexpr const char* GS_PRODUCT_FOOD = "Food";
    static constexpr int GS_PRODUCT_FOOD_ID = 12;
    static constexpr const char* GS_PRODUCT_MATERIALS = "Materials";
    static constexpr int GS_PRODUCT_MATERIALS_ID = 13;
    static constexpr const char* GS_PRODUCT_TIMEBOOSTER = "TimeBooster";
    static constexpr int GS_PRODUCT_TIMEBOOSTER_ID = 14;
    // GetBusinessName() puts this text in place of "HotDogBus".
    static constexpr const char* GS_PRODUCT_FOODCART = "FoodCart";
    static constexpr int GS_PRODUCT_FOODCART_ID = 15;
    static constexpr const char* GS_PRODUCT_BOOSTER_CROSS_ROCKET = "BoosterCrossRocket";
    // The numbers skip 16 here, and 18 and 19 before the next one. They are not a running count,
    // so don't close the gaps or work out a number from its position.
    static constexpr int GS_PRODUCT_BOOSTER_CROSS_ROCKET_ID = 17;
    static constexpr const char* GS_PRODUCT_BOOSTER_GLOVE = "BoosterGlove";
    static constexpr int GS_PRODUCT_BOOSTER_GLOVE_ID = 20;
    static constexpr const char* GS_PRODUCT_DICE_TICKETS = "DiceTickets";
    static constexpr int GS_PRODUCT_DICE_TICKETS_ID = 21;
    // From here to the end of the group there are names only. Code that needs a Product pair finds
    // no number for these.
    static constexpr const char* GS_PRODUCT_TICKETS = "Tickets";
    static constexpr const char* GS_PRODUCT_ENCLOSURES = "Enclosures";
    static constexpr const char* GS_PRODUCT_FRIENDS_PHOTO = "Friends photo";
    static constexpr const char* GS_PRODUCT_INFINITY_LIVES = "InfinityLives";
    static constexpr const char* GS_PRODUCT_PETS = "pets";

    // How it came to the player, or left.
    static constexpr int GS_PRODUCT_ACTION_RECEIVE = 1;
    // These numbers have gaps too: 1, 3, 5, 6, 8, 15 and 16.
    static constexpr int GS_PRODUCT_ACTION_BUY = 3;
    static constexpr int GS_PRODUCT_ACTION_SEND = 5;  // on a friend's request
    static constexpr int GS_PRODUCT_ACTION_ACTIVATE = 6;
    static constexpr int GS_PRODUCT_ACTION_RECEIVED_AS_REWARD = 8;
    static constexpr int GS_PRODUCT_ACTION_RECEIVED_FROM_TRANSACTION = 15;
    static constexpr int GS_PRODUCT_ACITON_SPEND = 16;

    // Counts differently from the action numbers above: Spend is 0 here, while
    // GS_PRODUCT_ACITON_SPEND is 16. Casting one to the other gives a wrong action, so it takes an
    // explicit mapping. The enumerators are listed again in the NAMES line of the .cpp, where a
    // new one has to be added as well.
    enum class ProductMovementAction {
        // Below zero because 0 is already a real action, Spend. A zeroed value therefore doesn't
        // mean that there is none.
        None = -1,
        Spend = 0,
        Transaction = 1,
        Received = 2,
        Rewarded = 3
    };

    // ... and where that was.
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_MAIN_LEVEL = 1;
    // GetMovementSourceId() returns just four of this group: 1, 2, 16 and 17. The other places
    // have to be named directly by whoever reports.
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_ANIMAL_LEVEL = 2;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_QUEST = 3;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_LOCATION = 4;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_STORE = 5;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_SOCIAL_INVITE = 6;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_FRIENDS_EXCHANGE = 7;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_SOCIAL_PROFILE = 8;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_LOGIN_BONUS = 9;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_COLLELCT = 10;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_TUTORIAL = 11;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_TIMER = 12;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_TRAINING_LEVEL = 16;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_BUSSINES_LEVEL = 17;
    // Out of reach of GetMovementSourceId(), which gives 1 for kinds it doesn't list.
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_EVENT_LEVEL = 18;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_DAILY_BONUS = 19;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_REWARDED_VIDEO = 20;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_TOURNAMENT = 21;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_PANDA_BANK = 22;
    static constexpr int GS_MOVEMENT_SOURCE_TYPE_EXPANDED_PANDA_BANK = 23;
    // Texts, unlike the numbered types above. "Match3" covers what the numbers split into main,
    // animal, training and business levels.
    static constexpr const char* GS_MOVEMENT_SOURCE_ID_LOCATION = "Location";
    static constexpr const char* GS_MOVEMENT_SOURCE_ID_MATCH3 = "Match3";
    static constexpr const char* GS_MOVEMENT_SOURCE_ID_FACEBOOK = "Facebook";
    static constexpr const char* GS_MOVEMENT_SOURCE_ID_TOURNAMENT = "Tournaments";

    // Kinds of levels.
    static constexpr int GS_LEVEL_TYPE_ID_MAIN = 8;
    // These are values. GS_LEVEL_TYPE_ID without an ending, further down, is a text key and not a
    // number.
    static constexpr int GS_LEVEL_TYPE_ID_ANIMAL = 9;
    static constexpr int GS_LEVEL_TYPE_ID_TRAINING = 10;
    static constexpr int GS_LEVEL_TYPE_ID_BUSSINES = 11;
    static constexpr int GS_CATEGORY_TYPE_ID_REGULAR_LEVEL = 1;
    static constexpr const char* GS_CATEGORY_TYPE_NAME_REGULAR_LEVEL = "Regular level";
    static constexpr int GS_CATEGORY_TYPE_ID_QUEST = 2;
    static constexpr const char* GS_CATEGORY_TYPE_NAME_QUEST = "Quest";
    // As a category 8 stands for the animal levels, but as a level type it stands for the main
    // ones, and an animal level is 9 there. The two groups mustn't be swapped.
    static constexpr int GS_CATEGORY_TYPE_ID_ANIMALS_LEVEL = 8;
    static constexpr const char* GS_CATEGORY_TYPE_NAME_ANIMALS_LEVEL = "Animal levels";
    static constexpr int GS_CATEGORY_TYPE_ID_TIGER_LEVEL = 15;
    // From here on the constant for the text has no NAME in it; the one with ID is the number.
    static constexpr const char* GS_CATEGORY_TYPE_TIGER_LEVEL = "Tiger traning";
    static constexpr int GS_CATEGORY_TYPE_ID_LION_LEVEL = 16;
    static constexpr const char* GS_CATEGORY_TYPE_LION_LEVEL = "Lion traning";
    static constexpr int GS_CATEGORY_TYPE_ID_PANTHER_LEVEL = 17;
    static constexpr const char* GS_CATEGORY_TYPE_PANTHER_LEVEL = "panther traning";
    static constexpr int GS_CATEGORY_TYPE_ID_ZEBRA_LEVEL = 18;
    static constexpr const char* GS_CATEGORY_TYPE_ZEBRA_LEVEL = "Zebra traning";
    static constexpr int GS_CATEGORY_TYPE_ID_GIRAFEF_LEVEL = 19;
    static constexpr const char* GS_CATEGORY_TYPE_GIRAFEF_LEVEL = "Giraffe traning";
    static constexpr int GS_CATEGORY_TYPE_ID_RHINO_LEVEL = 20;
    static constexpr const char* GS_CATEGORY_TYPE_RHINO_LEVEL = "Rhino traning";
    static constexpr int GS_CATEGORY_TYPE_ID_FOOD_CART_LEVEL = 21;
    static constexpr const char* GS_CATEGORY_TYPE_FOOD_CART_LEVEL = "Food cart upgrade level";
    // A category with a text but no number.
    static constexpr const char* GS_CATEGORY_TYPE_NAME_MATCH3 = "Match3";

    // What becomes of a level or a purchase.
    static constexpr int GS_PROGRESS_TYPE_GET = 1;
    static constexpr int GS_PROGRESS_TYPE_OPEN = 2;
    static constexpr int GS_PROGRESS_TYPE_START = 3;
    static constexpr int GS_PROGRESS_TYPE_FINISH = 4;
    static constexpr int GS_PROGRESS_TYPE_CLAIM = 5;
    // 6 is left out, so this isn't the successor of GS_PROGRESS_TYPE_CLAIM.
    static constexpr int GS_PROGRESS_TYPE_RANK = 7;
    // How it ended, beside the type that says what happened. Both start at 1, so a 1 alone could
    // be GET or SUCCESS, and only its field tells which.
    static constexpr int GS_PROGRESS_STATUS_SUCCESS = 1;
    static constexpr int GS_PROGRESS_STATUS_FAILURE = 2;
    static constexpr int GS_PROGRESS_STATUS_ABORT = 3;
    static constexpr int GS_REGULAR_TXN_SOURCE = 0;
    // Not the progress statuses: 3 is canceled here and abort there.
    static constexpr int GS_TXN_STATUS_AUTHORIZED = 1;
    static constexpr int GS_TXN_STATUS_REFUSED = 2;
    static constexpr int GS_TXN_STATUS_CANCELED = 3;
    static constexpr int GS_TXN_STATUS_PENDING = 4;
    static constexpr int GS_TXN_STATUS_ERROR = 5;
    static constexpr int GS_PAYMENT_METHOD_FACEBOOK = 1;
    static constexpr int GS_PAYMENT_METHOD_GOOGLE_PLAY = 9;
    static constexpr int GS_PAYMENT_METHOD_APP_STORE = 10;
    static constexpr int GS_PAYMENT_METHOD_CHINESE = 11;
    // Plain numbers and not bools, as suits int fields such as isClientDepositor.
    static constexpr int YES = 1;
    static constexpr int NO = 0;

    // What happened while there was no connection.
    static constexpr const char* GS_OFFLINE_EVENT_CONNECT = "CONNECT";
    static constexpr const char* GS_OFFLINE_EVENT_LOGIN = "LOGIN";
    static constexpr const char* GS_OFFLINE_EVENT_USER_PROFILE = "USER_PROFILE";
    static constexpr const char* GS_OFFLINE_EVENT_SET_LEVEL = "SET_LEVEL";
    static constexpr const char* GS_OFFLINE_EVENT_DISCONNECT = "DISCONNECT";
    // A transaction has two entries, the sending and the result, just as progress has a start and
    // a finish.
    static constexpr const char* GS_OFFLINE_EVENT_SEND_TRANSACTION = "SEND_TRANSACTION";
    static constexpr const char* GS_OFFLINE_EVENT_TRANSACTION_RESULT = "TRANSACTION_RESULT";
    static constexpr const char* GS_OFFLINE_EVENT_PROGRESS_START = "PROGRESS_START";
    static constexpr const char* GS_OFFLINE_EVENT_PROGRESS_FINISH = "PROGRESS_FINISH";
    static constexpr const char* GS_OFFLINE_EVENT_PRODUCT_MOVEMENTS = "PRODUCT_MOVEMENTS";

    // Keys of single values.
    static constexpr const char* GS_LEVEL_TYPE_ID = "level_type_id";
    static constexpr const char* GS_PARAM_PRICE_IN_USD = "price_usd";
    static constexpr const char* GS_PARAM_ADS_PLACEMENT = "ads_placement";
    static constexpr const char* GS_BONUS = "bonus";
    static constexpr const char* GS_PARAM_TOURNAMENT_KEY = "Tournaments";
    static constexpr const char* GS_PARAM_STREAK_KEY = "StreakEvent";
    // Not a key until {0} is filled: "spring" gives "spring_scores". The next two work the same
    // way.
    static constexpr const char* GS_PARAM_TOURNAMENT_NAME = "{0}_scores";
    static constexpr const char* GS_PARAM_TOURNAMENT_LEAGUE_ID = "{0}_league_id";
    static constexpr const char* GS_PARAM_TOURNAMENT_POSITION = "{0}_position";
    // Complete as it stands. GS_PARAM_TOURNAMENT_NAME filled with "tournaments" would give the
    // same text, so that name would clash with it.
    static constexpr const char* GS_PARAM_TOURNAMENT_SCORES = "tournaments_scores";
    static constexpr const char* GS_PARAM_PIGGY_BANK_KEY = "PandaBank";
    static constexpr const char* GS_PARAM_SUPER_PIGGY_BANK_KEY = "SuperPandaBank";
    // The same text as BUY_IAP_SOURCE_ID_PANDA_BANK, but here it is the key of a balance and there
    // the source of a purchase.
    static constexpr const char* GS_PARAM_PIGGY_BANK_BALANCE = "panda_bank";
    // Two places and a closing bar: 3 and 5 give "bombs3_5|". Thanks to the bar, several can be
    // put in a row and still be told apart.
    static constexpr const char* GS_PARAM_BOMBS = "bombs{0}_{1}|";
    static constexpr const char* GS_LEVEL_VERSION = "LevelVersion";
    static constexpr const char* GS_LEVEL_ATTEMPTS_COUNT = "LevelAttemptsCount";
    static constexpr const char* GS_STREAK_LEVEL = "CrownLevel";

    // What the player was about to do when he bought something. GetSourceIDInt() knows their
    // numbers.
    static constexpr const char* BUY_IAP_SOURCE_ID_BUSINESS = "business";
    // A source added to this group must also go into the table of GetSourceIDInt(), or it is
    // reported as -1.
    static constexpr const char* BUY_IAP_SOURCE_ID_SHOP = "shop";
    static constexpr const char* BUY_IAP_SOURCE_ID_CUSTOMIZATION = "customization";
    static constexpr const char* BUY_IAP_SOURCE_ID_GET_MORE_LIVES = "get_more_lives";
    static constexpr const char* BUY_IAP_SOURCE_ID_PANDA_BANK = "panda_bank";
    static constexpr const char* BUY_IAP_SOURCE_ID_SPEED_UP = "speed_up";
    // The text differs from the constant's name; "boosters_pre_level" is what GetSourceIDInt()
    // turns into 7.
    static constexpr const char* BUY_IAP_SOURCE_ID_BUY_BOOSTERS_BEFORE_MATCH3 =
        "boosters_pre_level";
    static constexpr const char* BUY_IAP_SOURCE_ID_BUY_BOOSTERS_HAMMER = "booster_hammer";
    static constexpr const char* BUY_IAP_SOURCE_ID_BUY_BOOSTERS_AFTER_FAIL = "boosters_after_fail";
    static constexpr const char* BUY_IAP_SOURCE_ID_OUT_OF_MOVES = "out_of_moves";
    static constexpr const char* BUY_IAP_SOURCE_ID_BALOONS_FAIL = "baloons_fail";
    static constexpr const char* BUY_IAP_SOURCE_ID_NOOB_HELP = "noob_help";
    static constexpr const char* BUY_IAP_SOURCE_ID_TIMED_UP = "timed_up";

    // ... and in which part of the game.
    static constexpr const char* BUY_IAP_SOURCE_TYPE_ID_JOURNAL = "journal";
    // GetSourceIDInt() knows none of the texts in this group and returns -1 for them.
    static constexpr const char* BUY_IAP_SOURCE_TYPE_ID_MATCH3 = "match3";
    static constexpr const char* BUY_IAP_SOURCE_TYPE_ID_REFILL_LIVES = "lives";
    static constexpr const char* BUY_IAP_SOURCE_TYPE_ID_DEFAULT = "default";
    static constexpr const char* BUY_IAP_SOURCE_TYPE_ID_BUILDINGS = "buildings";
    static constexpr const char* AD_SOURCE_TYPE_LIVES = "match3_end_lives";

    // Where coins come from, and what they are spent on.
    static constexpr const char* COINS_SOURCE_ID_DAILY = "daily";
    static constexpr const char* COINS_SOURCE_ID_TIMED = "timed";
    static constexpr const char* COINS_SOURCE_ID_COMPLETE_LEVEL = "complete_level";
    static constexpr const char* COINS_SOURCE_ID_BONUS = "bonus";
    static constexpr const char* COINS_SOURCE_ID_GIFT = "gift";
    static constexpr const char* COINS_SOURCE_ID_COMPLETE_CHAPTER = "complete_chapter";
    // {0} is filled with the area: 3 gives "unlock_area_3".
    static constexpr const char* COINS_SOURCE_ID_UNLOCK_AREA = "unlock_area_{0}";
    static constexpr const char* COINS_SOURCE_ID_COMPLETE_DAY = "complete_day";
    // A source apart from "daily" above; the two are different texts and don't add up under one
    // name.
    static constexpr const char* COINS_SOURCE_ID_DAILY_BONUS = "daily_bonus";
    static constexpr const char* COINS_SOURCE_ID_MISSING_DAYS = "missing_days";
    static constexpr const char* CATEGORY_BUILDING = "building";
    // This and "shop" read the same as purchase sources, so GetSourceIDInt() would accept them as
    // 1 and 2. Pass it a source, not a category.
    static constexpr const char* CATEGORY_BUSINESS = "business";
    // In lower case, unlike GS_MOVEMENT_SOURCE_ID_MATCH3. An exact comparison takes them for two
    // different words.
    static constexpr const char* CATEGORY_MATCH3 = "match3";
    static constexpr const char* CATEGORY_FACEBOOK = "facebook";
    static constexpr const char* CATEGORY_BOOSTERS = "boosters";
    static constexpr const char* CATEGORY_SHOP = "shop";
    static constexpr const char* CATEGORY_IAP = "iap";
    static constexpr const char* CATEGORY_ADS = "ads";
    static constexpr const char* CATEGORY_LOCATION = "location";
    static constexpr const char* CATEGORY_DAILYTASK = "dailytask";
    static constexpr const char* SCORE_SOURCE_MATCH3 = "main_level";
};

}  // namespace analytics
