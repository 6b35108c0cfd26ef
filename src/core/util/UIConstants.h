#pragma once

namespace core {

// The windows by their names, and numbers of the window manager.
struct UIConstants {
    static constexpr int REFERENCE_PIXELS_PER_UNIT = 100;
    static constexpr float NOT_INTERACTABLE_ALPHA = 0.5f;
    static constexpr float QUEUE_OPEN_DELAY = 0.5f;  // seconds
    static constexpr int MOVE_ALERT_LIMIT = 5;
    static constexpr int MISSING_N_DAYS_FREQUENCY = 3;  // days

    static constexpr const char* LOADING_SCREEN = "LoadingScreen";
    static constexpr const char* FIRST_LOADING_SCREEN = "FirstLoadingScreen";
    static constexpr const char* PRE_LEVEL_LOADING_SCREEN = "PreLevelLoadingScreen";

    static constexpr const char* WINDOW_UI_ROOT = "UIRoot";
    static constexpr const char* WINDOW_SCENE_LOADING_SCREEN = "SceneLoadingScreen";
    static constexpr const char* WINDOW_BUNDLES_LOADING_SCREEN = "BundlesLoadingScreen";
    static constexpr const char* WINDOW_START_SCREEN = "StartScreen";
    static constexpr const char* WINDOW_GAME_FUE = "GameFUE";
    static constexpr const char* WINDOW_MATCH3_BACKGROUND = "Match3BackGroundWindow";
    static constexpr const char* WINDOW_GAME_UI = "GameUI";
    static constexpr const char* WINDOW_MATCH3_GAME_UI = "Match3Window";
    static constexpr const char* WINDOW_MAIN_MENU_PANEL = "MainMenuPanel";
    static constexpr const char* WINDOW_JOURNAL = "Journal";
    static constexpr const char* WINDOW_ANIMAL_AREA = "AnimalArea";
    static constexpr const char* WINDOW_STARTMATCH3 = "Match3StartWindow";
    static constexpr const char* WINDOW_CHARACTER_DIALOGUE = "CharacterDialogue";
    static constexpr const char* WINDOW_CUSTOMIZE_BUILDING = "CustomizeBuilding";
    static constexpr const char* WINDOW_CUSTOMIZE_BUILDING_SHOP = "CustomizeBuildingShop";
    static constexpr const char* WINDOW_BUILD = "BuildWindow";
    static constexpr const char* WINDOW_IDFA = "IdfaPopup";
    static constexpr const char* WINDOW_TASK_FOR_LEVEL = "TasksForLevel";
    static constexpr const char* WINDOW_TASK_PANEL = "TaskPanel";
    static constexpr const char* WINDOW_COMPLETE_LEVEL = "LevelComplete";
    static constexpr const char* WINDOW_NOT_ENOUGH_KEYS = "NotEnoughKeys";
    static constexpr const char* WINDOW_OUT_OF_MOVES = "OutOfMoves";
    static constexpr const char* WINDOW_LIZARD_RUN_AWAY = "LizardRunAway";
    static constexpr const char* WINDOW_TIME_UP = "TimeUp";
    static constexpr const char* WINDOW_QUIT_MATCH3 = "QuitMatch3PopUp";
    static constexpr const char* WINDOW_TRY_LEVEL_AGAIN = "TryLevelAgain";
    static constexpr const char* WINDOW_BUY_BOOSTER = "BuyBooster";
    static constexpr const char* WINDOW_SETTINGS = "Settings";
    static constexpr const char* WINDOW_BOOSTER_UNLOCKED = "BoosterUnlocked";
    static constexpr const char* WINDOW_FACEBOOK_BACKGROUND = "BackForFb";
    static constexpr const char* WINDOW_WAIT_BACKGROUND = "WaitBackground";
    static constexpr const char* WINDOW_NOOB_HELP = "NoobHelp";
    static constexpr const char* WINDOW_SHARE = "VelmShareWindow";
    static constexpr const char* WINDOW_MATCH3_SHARE = "Match3ShareWindow";
    static constexpr const char* WINDOW_MATCH3_FB_SHARE = "Match3FBSharingWindow";
    static constexpr const char* WINDOW_MATCH3_EVENT_PANEL = "Match3EventPanel";
    static constexpr const char* WINDOW_INVITE_FRIENDS_FB_SHARING = "InviteFriendsFBSharingWindow";
    static constexpr const char* WINDOW_LANGUAGE = "LanguageWindow";
    static constexpr const char* WINDOW_SUPPORT = "SupportWindow";
    static constexpr const char* WINDOW_TEAMS = "TeamWindow";
    static constexpr const char* WINDOW_SEAMLESS_OUT_OF_MOVES = "SeamlessAnimalOutOfMovesWindow";
    static constexpr const char* WINDOW_SEAMLESS_QUIT_MATCH3 = "SeamlessAnimalQuitMatch3Window";
    static constexpr const char* WINDOW_CHAMPIONS_TOURNAMENT_BATTLE =
        "ChampionsTournamentBattleWindow";

    static constexpr const char* POPUP_DEFAULT = "DefaultPopup";
    static constexpr const char* POPUP_SPEED_UP = "SpeedUpPopup";
    static constexpr const char* POPUP_BANK = "BankPopup";
    static constexpr const char* POPUP_USER_INPUT = "UserInput";
    static constexpr const char* POPUP_USER_NAME_INPUT = "UserNameInput";
    static constexpr const char* POPUP_LIVES = "LivesPopup";
    static constexpr const char* POPUP_MORE_LIVES = "GetMoreLives";
    static constexpr const char* POPUP_SEND_LIVES = "SendLivesPopup";
    static constexpr const char* POPUP_ASK_LIVES = "AskLivesPopup";
    static constexpr const char* POPUP_INVITE = "InvitePopup";
    static constexpr const char* POPUP_FB_LOGIN = "FacebookSignIn";
    static constexpr const char* POPUP_REQUESTS = "LivesInboxPopup";
    static constexpr const char* POPUP_LIVES_FULL = "LivesFullPopup";
    static constexpr const char* POPUP_RECEIVE_KEYS = "ReceiveKeys";
    static constexpr const char* POPUP_RECEIVE_CURRENCY = "ReceiveCurrencyPopup";
    static constexpr const char* POPUP_LOST_CONNECTION = "LostConnection";
    static constexpr const char* POPUP_CHECK_CONNECTION = "LostConnectionPopup.CheckConnection";
    static constexpr const char* POPUP_FUE = "FUE";
    static constexpr const char* POPUP_MATCH3_FUE = "Match3FUE";
    static constexpr const char* POPUP_SAVES_RESOLVER = "SavesResolverWindow";
    static constexpr const char* POPUP_MATCH3_ALICE = "Match3Alice";
    static constexpr const char* POPUP_AREA_REWARD = "AreaRewardPopup";
    static constexpr const char* POPUP_ADVERTISEMENT = "AdvertisementPopup";
    static constexpr const char* POPUP_INVITE_FRIENDS = "InviteFriendsPopup";
    static constexpr const char* POPUP_QUIT_GAME = "QuitGamePopup";
    static constexpr const char* POPUP_UPDATE_GAME = "UpdatePopup";
    static constexpr const char* POPUP_MAX_MATCH3_LEVEL = "MaxMatch3LevelPopup";
    static constexpr const char* POPUP_THANKS_FOR_PURCHASE = "ThanksForPurchasePopup";
    static constexpr const char* POPUP_RATE_US = "RateUsPopup";
    static constexpr const char* POPUP_FOLLOW_US = "FollowUsPopup";
    static constexpr const char* POPUP_COPY_ID = "CopyIDPopup";
    static constexpr const char* POPUP_MISSING_N_DAYS = "MissingForNDaysPopup";
    static constexpr const char* POPUP_DAY_COMPLETE = "DayCompletedRewardPopup";
    static constexpr const char* POPUP_CHAPTER_COMPLETE = "ChapterCompletedRewardPopup";
    static constexpr const char* POPUP_MAIL = "MailPopup";
    static constexpr const char* POPUP_ASK_ADS = "AskAdsPopup";
    static constexpr const char* POPUP_ASK_MOVE_BUSINESS = "AskForMoveBusinessPopup";
    static constexpr const char* POPUP_PUSH_ENABLE = "PushEnablePopup";
    static constexpr const char* POPUP_DAILY_BONUS = "DailyBonusPopup";
    static constexpr const char* POPUP_SERVICE = "ServicePopup";
    static constexpr const char* POPUP_SERVICE_DOWNLOAD = "ServiceDownloadPopup";
    static constexpr const char* POPUP_SERVICE_PRIVACY_POLICY = "ServicePrivacyPolicyPopup";
    static constexpr const char* POPUP_REWARD = "RewardPopup";
    static constexpr const char* POPUP_REWARD_WITH_FLIGHT = "RewardPopupWithFlight";
    static constexpr const char* POPUP_TOURNAMENT_HELPER = "TournamentHelperPopup";
    static constexpr const char* POPUP_TOURNAMENT_RESULT = "TournamentResultPopup";
    static constexpr const char* POPUP_INFINITY_LEVELS = "InfinityLevelsPopup";
    static constexpr const char* POPUP_PIGGY_BANK = "PiggyBankPopup";
    static constexpr const char* POPUP_PIGGY_BANK_MATCH3 = "PiggyBankMatch3Popup";
    static constexpr const char* POPUP_PIGGY_BANK_HELPER = "PiggyBankHelperPopup";
    static constexpr const char* POPUP_PIGGY_BANK_CONFIRM = "PiggyBankConfirmPopup";
    static constexpr const char* POPUP_REWARD_TOOLTIP = "RewardTooltip";
    static constexpr const char* POPUP_CHEST_EVENT_REWARD_TOOLTIP = "ChestEventRewardTooltip";
    static constexpr const char* POPUP_ARROW_TOOLTIP = "ArrowTooltip";
    static constexpr const char* POPUP_CHEST = "ChestPopupChests";
    static constexpr const char* POPUP_HINT = "HintPopup";
    static constexpr const char* POPUP_COMING_SOON = "ComingSoonPopup";
    static constexpr const char* POPUP_TEAM_SEARCH = "TeamSearchPopup";
    static constexpr const char* POPUP_TEAM_CREATE = "TeamCreatePopup";
    static constexpr const char* POPUP_TEAM_BADGE_SELECTION = "TeamBadgeSelectionPopup";
    static constexpr const char* POPUP_TEAM_EDIT = "TeamEditPopup";
    static constexpr const char* POPUP_TEAM_INFO = "TeamInfoPopup";
    static constexpr const char* POPUP_TEAM_LEAVE = "TeamLeaveServicePopup";
    static constexpr const char* POPUP_TEAM_INVITE = "TeamInviteServicePopup";
    static constexpr const char* POPUP_GAME_UPDATE_REWARD = "GameUpdateRewardPopup";
    static constexpr const char* POPUP_HALLOWEEN_2019 = "HalloweenDay2019Main_Window";
    static constexpr const char* POPUP_SCENE_NAVIGATION = "SceneNavigationPopup";
    static constexpr const char* POPUP_REFERRALS_SHARE_LINK_DISABLED =
        "ReferralsPopup.ShareLinkDisabled";
    static constexpr const char* POPUP_REFERRALS_POPUP = "ReferralsPopup";
    static constexpr const char* POPUP_WINTER_SEASON = "WinterSeasonMainWindow";
    static constexpr const char* POPUP_TOURNAMENT_CUP = "TournamentCupPopup";
    static constexpr const char* POPUP_CHAMPIONS_TOURNAMENT_LOSE = "ChampionsTournamentLoseWindow";
    static constexpr const char* POPUP_CHAMPIONS_TOURNAMENT_LEADERBOARD =
        "ChampionsTournamentLeaderboard";
    static constexpr const char* POPUP_DICE_MAIN = "DiceEventMain";
};

}  // namespace core
