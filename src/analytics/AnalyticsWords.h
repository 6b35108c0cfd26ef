/*
 * Names the fixed strings and step numbers that analytics events are put together from, with no
 * state and no functions. Some strings are templates with numbered places such as {0}, which must
 * be filled before use; the others are complete as they stand. Several names share one text, so a
 * text alone doesn't always tell which name it came from. The strings are plain pointers to
 * literals: == between two of them compares addresses, so compare them as std::string or
 * std::string_view. Static constexpr members are implicitly inline, so the header can be included
 * in many source files without a definition elsewhere.
 */
#pragma once

namespace analytics {

// The words for what players do, a part of AnalyticsConstants.
struct AnalyticsWords {
    // Steps of the first hour.
    static constexpr const char* TUTORIAL_LOADED_PASSED = "first loaded passed";
    // Written with spaces, while TUTORIAL_STEP_PLAY_BUTTON_PRESSED has underscores, so the two are
    // different strings to anything that compares or counts them.
    static constexpr const char* TUTORIAL_PLAY_BUTTON_PUSHED = "play button pushed";
    // With 7 for {0} this becomes level_started_7.
    static constexpr const char* TUTORIAL_LEVEL_STARTED = "level_started_{0}";
    // Takes two values in this order: 2 and 3 give fue_2_step_3_start. The finish format takes the
    // same pair, so a start and its finish match only if both are filled alike.
    static constexpr const char* TUTORIAL_SEQUENCE_MATCH3_FUE_STARTED_FORMAT =
        "fue_{0}_step_{1}_start";
    static constexpr const char* TUTORIAL_SEQUENCE_MATCH3_FUE_FINISHED_FORMAT =
        "fue_{0}_step_{1}_finish";
    static constexpr const char* TUTORIAL_STEP_BUNDLE_DOWNLOAD_START = "bundle_download_start";
    static constexpr const char* TUTORIAL_STEP_BUNDLE_DOWNLOAD_FINISH = "bundle_download_finish";
    static constexpr const char* TUTORIAL_STEP_TUTORIAL_START = "tutorial_start";
    static constexpr const char* TUTORIAL_STEP_KORVANE_LOGO = "korvane_logo";
    // Complete as it stands, yet equal to TUTORIAL_BOOSTER_FUE_START filled with 1, so the text
    // fue_1_start can come from either name.
    static constexpr const char* TUTORIAL_STEP_FUE_1_START = "fue_1_start";
    static constexpr const char* TUTORIAL_STEP_PLAY1_BTN_PRESS = "play1_btn_press";
    static constexpr const char* TUTORIAL_STEP_PLAY2_BTN_PRESS = "play2_btn_press";
    // The number goes in the middle: 12 gives level_12_win. Adding it to the end of the string
    // would leave {0} in the text.
    static constexpr const char* TUTORIAL_STEP_LEVEL_WIN = "level_{0}_win";
    static constexpr const char* TUTORIAL_STEP_LEVEL_FINISH = "level_{0}_finish";
    static constexpr const char* TUTORIAL_BOOSTER_UNLOCK_SHOW = "booster_{0}_unlock_show";
    static constexpr const char* TUTORIAL_BOOSTER_UNLOCK_HIDE = "booster_{0}_unlock_hide";
    static constexpr const char* TUTORIAL_BOOSTER_FUE_START = "fue_{0}_start";
    static constexpr const char* TUTORIAL_BOOSTER_FUE_FINISH = "fue_{0}_finish";
    // The capital T is part of the value, so a comparison that minds case won't match
    // tutorial_finish.
    static constexpr const char* TUTORIAL_FINISH = "Tutorial_finish";
    static constexpr const char* TUTORIAL_FUE_DICE_SHOW = "fue_dice_show";
    static constexpr const char* TUTORIAL_STEP_PLAY_BUTTON_PRESSED = "play_button_pushed";
    static constexpr const char* TUTORIAL_STEP_FIRST_LOADED_PASSED = " first_loaded_passed";
    // The five step ids are numbers, not text, and run from 1 to 5 without a gap or a repeat. Add
    // a new step with the next free number: putting one in between would give later steps new ids,
    // and values recorded before would then mean something else.
    static constexpr int TOURNAMENT_TUTORIAL_STEP_CUTSENE_STEP_ID = 1;
    static constexpr int TOURNAMENT_TUTORIAL_STEP_TAP_BOMB_STEP_ID = 2;
    static constexpr int TOURNAMENT_TUTORIAL_STEP_SHOW_MATCH3_TASK_SCORES_STEP_ID = 3;
    static constexpr int TOURNAMENT_TUTORIAL_STEP_SHOW_MATCH3_COMPLETE_LEVEL_SCORES_STEP_ID = 4;
    static constexpr int TOURNAMENT_TUTORIAL_STEP_SHOW_POPUP_AFTER_MATCH3 = 5;

    // What was done, for each feature.
    static constexpr const char* LOCATION_ACTION_OPENED = "opened";
    static constexpr const char* LOCATION_ACTION_RESTORED = "restored";
    // The value is activate, not build, so look for that word when tracing this action in the
    // data.
    static constexpr const char* BUSINESS_ACTION_BUILD = "activate";
    static constexpr const char* BUSINESS_ACTION_BUY = "buy";
    static constexpr const char* BUSINESS_ACTION_REMOVED = "remove";
    static constexpr const char* BUSINESS_ACTION_AVAILABLE = "available";
    static constexpr const char* BUSINESS_ACTION_UPGRADE = "upgrade";
    static constexpr const char* BUSINESS_ACTION_USE = "use";
    // The same text as BUSINESS_ACTION_AVAILABLE, so the action alone doesn't tell a training from
    // a stall; the event around it must.
    static constexpr const char* TRAINING_ACTION_AVAILABLE = "available";
    static constexpr const char* TRAINING_ACTION_FINISHED = "finished";
    static constexpr const char* RATE_APP_SCREEN_SOURCE_LEVEL_FINISHED = "level_finished";
    static constexpr const char* RATE_APP_SCREEN_SOURCE_SETTINGS = "settings";
    // Shares its text with SHARE_TRIGGERED_BY_USER and INVITE_TRIGGERED_BY_USER. They are separate
    // constants, so a change to one leaves the other two as they are.
    static constexpr const char* RATE_APP_TRIGGERED_BY_USER = "user";
    static constexpr const char* RATE_US_SCREEN_SOURCE = "RateUs";
    static constexpr const char* RATE_US_POSITIVE = "RateUsPositive";
    static constexpr const char* SHARE_TYPE_FB = "fb";
    static constexpr const char* SHARE_TYPE_APP = "app";
    // Needs three values, in order: 1, 20 and 3 give match3_1_20_3. SHARE_SCREEN_SOURCE_DEFAULT
    // has no places and is used as it is.
    static constexpr const char* SHARE_SCREEN_SOURCE_MATCH3 = "match3_{0}_{1}_{2}";
    static constexpr const char* SHARE_SCREEN_SOURCE_DEFAULT = "game_ui";
    static constexpr const char* SHARE_TRIGGERED_BY_USER = "user";
    static constexpr const char* INVITE_TRIGGERED_BY_USER = "user";
    static constexpr const char* INVITE_SCREEN_SOURCE = "default";
    static constexpr const char* SHOP_CATEGORY_ID_BUILDINGS = "buildings";
    static constexpr const char* AD_TARGET_COINS = "coins";
    static constexpr const char* AD_TARGET_LIVES = "lives";
    static constexpr const char* REFERRAL_REMOVE_FRIEND = "remove_friend";
    static constexpr const char* REFERRAL_REMOVE_FRIEND_YES = "remove_friend_yes";
    static constexpr const char* REFERRAL_REMOVE_FRIEND_NO = "remove_friend_no";
    static constexpr const char* REFERRAL_GET_REWARD = "get_reward";
    static constexpr const char* REFERRAL_OPEN = "open";
    static constexpr const char* REFERRAL_CLOSE = "close";
    static constexpr const char* REFERRAL_OPEN_HIGHLIGHTED = "open_highlighted";
    static constexpr const char* REFERRAL_CLOSE_HIGHLIGHTED = "close_highlighted";
    static constexpr const char* REFERRAL_OPEN_HINT = "open_hint";
    static constexpr const char* REFERRAL_ADD_FRIEND = "add_friend";
    // This and the three claims below are the values that DTOBattlePassWindow lists for its
    // triggerId, so a change here must be made there too. The text open is also that of
    // REFERRAL_OPEN.
    static constexpr const char* BATTLE_PASS_OPEN = "open";
    static constexpr const char* BATTLE_PASS_FREE_CLAIM = "free_claim";
    static constexpr const char* BATTLE_PASS_GOLD_CLAIM = "gold_claim";
    static constexpr const char* BATTLE_PASS_FINAL_CLAIM = "final_claim";
    static constexpr const char* BATTLE_PASS_GOLD_KEY = "gold_key";
    static constexpr const char* DICE_ROLL_PRICE = "roll_price";
    static constexpr const char* DICE_ROLL_CURRENCY = "roll_currency";
    static constexpr const char* DICE_BET = "xbet";
    static constexpr const char* DICE_TICKET_BALANCE = "ticket_balance";
    static constexpr const char* DICE_TICKET_CONVERT = "tickets_convert";
    static constexpr const char* DICE_STAGE = "stage";
    static constexpr const char* DICE_JACKPOT = "jackpot";
    static constexpr const char* DICE_TOURNAMENT_POINTS = "points";
    static constexpr const char* DICE_TOURNAMENT_LOOP = "loop";
    static constexpr const char* DICE_TOURNAMENT_LOOP_COMPLETE = "loop_complete";
    static constexpr const char* DICE_RESULT = "result";
    static constexpr const char* DICE_GROUP_ID = "group_id";
    static constexpr const char* DICE_EVENT = "Dice_event";
    static constexpr const char* DICE_TICKETS = "DiceTickets";
    static constexpr const char* DICE_REGULAR_CELL = "regular_cell";
    static constexpr const char* DICE_NEW_LOOP = "new_loop";
    static constexpr const char* DICE_TOURNAMENT_START = "dice_tournament_start";
    // The same text as AD_TARGET_COINS. COINS_FIRST_CAPITAL differs only in case, which is enough
    // to make it another key in a map or a report, so the two can't be swapped.
    static constexpr const char* COINS = "coins";
    static constexpr const char* COINS_FIRST_CAPITAL = "Coins";
    static constexpr const char* CHASING_LUCK_FREE_ENTER = "free_enter";
    static constexpr const char* CHASING_LUCK_PAID_ENTER = "paid_enter";
    static constexpr const char* CHASING_LUCK_ENTER_EVENT = "enter_event";
    static constexpr const char* CHASING_LUCK_CARD_OPEN = "card_open";
    static constexpr const char* CHASING_LUCK_REWARD_CLAIM = "reward_claim";
    static constexpr const char* CHASING_LUCK_PAID_CONTINUE = "paid_continue";
    static constexpr const char* CHASING_LUCK_CARD_REWARD = "card_reward";
    static constexpr const char* CHASING_LUCK_ROUND_ID = "round_id";
    static constexpr const char* PURCHASE_TYPE_REFILL_OF_LIVES = "RefillOfLives";
    static constexpr const char* PURCHASE_TYPE_CONINUE_PLAYING = "ContinuePlaying";
    static constexpr const char* PURCHASE_TYPE_BOOSTS = "Boosts";
    static constexpr const char* PARAM_BOOSTER_FRUITMIX_AND_WATERMELON = "FruitmixWatermelon";
    static constexpr const char* PARAM_BOOSTER_WATERMELON = "Watermelon";
    static constexpr const char* PARAM_BOOSTER_PUMPKIN_AND_WATERMELON = "PumpkinWatermelon";
    static constexpr const char* PARAM_BOOSTER_MEGAGRAPEFRUIT = "Megagrapefruit";
    static constexpr const char* PARAM_BOOSTER_VITAMIN_BOMB = "VitaminBomb";
    static constexpr const char* PARAM_BOOSTER_RAKES = "Rakes";
    static constexpr const char* PARAM_BOOSTER_SWAP = "Swap";
    // The dot at the end is part of the value, here and in PARAM_STEP_REFIL, while
    // PARAM_REFIL_LIVES has none. An exact comparison has to include it.
    static constexpr const char* PARAM_LIZARD_REFIL = "LizardRefill.";
    static constexpr const char* PARAM_STEP_REFIL = "TurnsRefill.";
    static constexpr const char* PARAM_REFIL_LIVES = "LivesRefill";
    static constexpr const char* PARAM_NONE = "none";
    static constexpr const char* DEFAULT_KEY = "";
    static constexpr const char* MATERIALS_KEY = "Materials";
    // The ISO 4217 code of the US dollar, which the standard writes in capitals.
    static constexpr const char* ISO_CODE_USD = "USD";
    static constexpr const char* COMPLETED = "completed";
    static constexpr const char* PARAM_KORVANEID = "krid";
};

}  // namespace analytics
