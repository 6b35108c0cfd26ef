#pragma once

#include <array>

#include "core/localization/LanguageCode.h"
#include "core/util/Environment.h"

namespace core {

// Names and numbers that several features share.
struct Constants {
    static constexpr const char* DEFAULT_CHAPTER = "training";
    static constexpr std::array CHAPTERS = {"training",  "chapter1",  "chapter2",  "chapter3",
                                            "chapter4",  "chapter5",  "chapter6",  "chapter7",
                                            "chapter8",  "chapter9",  "chapter10", "chapter11",
                                            "chapter12", "chapter13", "chapter14", "chapter15"};

    // Their letters need fonts of their own.
    static constexpr std::array ADDITIVE_LANGUAGES = {LanguageCode::ZH_TW, LanguageCode::ZH_CN,
                                                      LanguageCode::JA, LanguageCode::KO};

    // Stored preferences. Who the player is to the server is kept for each environment.
    static const char* GetKeyGameId(Environment environment);
    static const char* GetKeyGameToken(Environment environment);
    static constexpr const char* PushDisableKey = "PushDisable";
    static constexpr const char* PLAYER_PREFS_MUTE_MUSIC = "PlayerPrefs.MuteMusic";
    static constexpr const char* PLAYER_PREFS_MUTE_SOUND = "PlayerPrefs.MuteSound";
    static constexpr const char* PLAYER_PREFS_MUTE_PARALLAX = "PlayerPrefs.MuteParallax";
    static constexpr const char* PLAYER_PREFS_LAST_SAVE_DATE = "PlayerPrefs.LastSaveDate";
    static constexpr const char* PLAYER_PREFS_GRAPHICS_SD = "GraphicsSD";
    static constexpr const char* PLAYER_PREFS_IS_PRIVACY_POLICY_SHOWN = "IsPrivacyPolicyShown";
    static constexpr const char* SESSIONS_HISTORY_KEY = "SESSIONS_HISTORY";

    // Bundles; {0} is a location.
    static constexpr const char* COMMON_RESOURCES_BUNDLE_NAME = "commonresources";
    static constexpr const char* CHARACTER_BUNDLE_NAME = "characters";
    static constexpr const char* COMMON_SETTINGS_BUNDLE_NAME = "settings";
    static constexpr const char* COMMON_SETTINGS_FUE_BUNDLE_NAME = "settings_fue";
    static constexpr const char* COMMON_SETTINGS_LANGUAGE_BUNDLE_NAME = "settings_text";
    static constexpr const char* LEVEL_SETTINGS_BUNDLE_NAME = "settings_levels";
    static constexpr const char* SETTINGS_TEST_BUNDLE_NAME = "settings_test";
    static constexpr const char* COMMON_UI_BUNDLE_NAME = "uibundle";
    static constexpr const char* AUDIO_BUNDLE_NAME = "audio";
    static constexpr const char* CHARACTER_LOCATIONS_BUNDLE_NAME = "characters_{0}";
    static constexpr const char* COMMON_LOCATIONS_BUNDLE_NAME = "common_{0}";
    static constexpr const char* ADDITIVE_LANGUAGES_BUNDLE_NAME = "settings_languages";
    static constexpr const char* COMMON_SETTINGS_AB_BUNDLE_NAME = "settings_ab";
    static constexpr const char* UI_MAIN_BUNDLE_NAME = "ui_main";
    static constexpr const char* PROMO_BUNDLE_NAME = "promo";

    // What a bundle's name ends with: its pictures' quality.
    static constexpr const char* BUNDLES_POSTFIX_HD = "";
    static constexpr const char* BUNDLES_POSTFIX_SD = "sd";
    static constexpr const char* BUNDLES_POSTFIX_COMMON = "common";

    // Sheets of texts
    static constexpr const char* LOCALIZATION_SHEET_COMMON = "Common";
    static constexpr const char* LOCALIZATION_SHEET_QUESTS = "Quests";
    static constexpr const char* LOCALIZATION_SHEET_DIALOGUES = "Dialogues";
    static constexpr const char* LOCALIZATION_SHEET_MAILS = "Mails";
    static constexpr const char* LOCALIZATION_SHEET_JOURNAL = "Journal";
    static constexpr const char* LOCALIZATION_SHEET_NOTIFICATIONS = "Notifications";
    static constexpr const char* LOCALIZATION_SHEET_PHRASES = "Phrases";
    static constexpr const char* LOCALIZATION_SHEET_BUILDINGS = "Buildings";
    static constexpr const char* LOCALIZATION_SHEET_MATCH3 = "Match3";
    static constexpr const char* LOCALIZATION_SHEET_FACEBOOK = "Facebook";
    static constexpr const char* LOCALIZATION_SHEET_FUE = "FUE";
    static constexpr const char* LOCALIZATION_SHEET_SPECIAL_OFFERS = "SpecialOffers";
    static constexpr const char* LOCALIZATION_SHEET_BUSINESS = "Business";
    static constexpr const char* LOCALIZATION_SHEET_SHOP = "Shop";
    static constexpr const char* LOCALIZATION_SHEET_TRAINING = "Training";
    static constexpr const char* LOCALIZATION_SHEET_TOURNAMENTS = "Tournaments";
    static constexpr const char* LOCALIZATION_SHEET_EVENTS = "Events";
    static constexpr const char* LOCALIZATION_SHEET_PREDEF = "Predef";

    // Keys of texts
    static constexpr const char* LOCALIZATION_SERVICE_KEY_PLURAL_FORMS = "plural_forms";
    static constexpr const char* LOCALIZATION_SERVICE_KEY_INPUT_FILTER = "input_filter";
    static constexpr const char* LATIN_INPUT_FILTER = "latin";
    static constexpr const char* LOCALIZATION_KEY_ABOUT_US = "SettingsWindow.AboutUs";
    static constexpr const char* LOCALIZATION_KEY_ABOUT_US_CONTINUE =
        "SettingsWindow.AboutUs.Continue";
    static constexpr const char* LOCALIZATION_KEY_ABOUT_US_TEXT = "SettingsWindow.AboutUs.Text";
    static constexpr const char* LOCALIZATION_KEY_PRIVACY_BUTTON_NEW_USER =
        "PrivacyPolicy.ButtonNewUser";
    static constexpr const char* LOCALIZATION_KEY_PRIVACY_BUTTON_OLD_USER =
        "PrivacyPolicy.ButtonOldUser";
    static constexpr const char* LOCALIZATION_KEY_PRIVACY_MORE_BUTTON = "PrivacyPolicy.MoreButton";
    static constexpr const char* LOCALIZATION_KEY_PRIVACY_TITLE_NEW_USER =
        "PrivacyPolicy.TitleNewUser";
    static constexpr const char* LOCALIZATION_KEY_PRIVACY_TITLE_OLD_USER =
        "PrivacyPolicy.TitleOldUser";
    static constexpr const char* LOCALIZATION_KEY_PRIVACY_BODY_NEW_USER =
        "PrivacyPolicy.BodyNewUser";
    static constexpr const char* LOCALIZATION_KEY_PRIVACY_BODY_OLD_USER =
        "PrivacyPolicy.BodyOldUser";
    static constexpr const char* LOCALIZATION_KEY_PRIVACY_LINK_WORD_NEW_USER =
        "PrivacyPolicy.LinkWordNewUser";
    static constexpr const char* LOCALIZATION_KEY_PRIVACY_LINK_WORD_OLD_USER =
        "PrivacyPolicy.LinkWordOldUser";
    static constexpr const char* LOCALIZATION_KEY_PRIVACY_LINK_WORD1_OLD_USER =
        "PrivacyPolicy.LinkWord1OldUser";

    // Folders inside bundles
    static constexpr const char* PATH_TO_ACTIONS = "Actions";
    static constexpr const char* PATH_TO_DIALOGUE_GAME_OBJECTS = "DialogueGO";
    static constexpr const char* PATH_TO_DIALOGUE_SPRITES = "DialogueSprites";
    static constexpr const char* PATH_TO_DIALOGUE_PREFABS = "DialoguePrefabs";
    static constexpr const char* PATH_TO_FUE_PREFABS = "FUEPrefabs";
    static constexpr const char* PATH_TO_MAIL_ICONS = "MailIcons";
    static constexpr const char* PATH_TO_MAIL_WINDOWS = "MailWindows";
    static constexpr const char* PATH_TO_MAIL_SPRITES = "MailSprites";
    static constexpr const char* PATH_TO_UI_REWARD_PREFABS = "RewardPrefabs";
    static constexpr const char* PATH_TO_CUSTOMIZATION_SPRITES = "Customization";
    static constexpr const char* PATH_TO_QUEST_ICONS = "UI/QuestIcons";
    static constexpr const char* PATH_TO_ANIMAL_AREAS = "AnimalAreas";
    static constexpr const char* PATH_TO_TEXT_STYLES = "TextStyles";
    static constexpr const char* PATH_TO_TEXT_STYLES_TEMPLATES = "TextStyles/StylesTemplates";
    static constexpr const char* PATH_TO_TEXT_STYLES_EUROPEAN = "TextStyles/EuropeanLanguage";
    static constexpr const char* PATH_TO_UI_AUDIO_CLIPS = "Audio/UI";
    static constexpr const char* PATH_TO_CHARACTER_FOLDER = "Characters";
    static constexpr const char* PATH_TO_BUBBLE_ICONS = "UI/BubbleIcons";
    static constexpr const char* PATH_TO_SCRIPTABLE_ACTIONS = "ActionsScriptableObjects";
    static constexpr const char* PATH_TO_SHOP_CUTSCENE_ACTIONS = "Shop/Cutscenes";
    static constexpr const char* PATH_TO_TRAINING_CUTSCENE_ACTIONS = "Training/Cutscenes";
    static constexpr const char* PATH_TO_AREAS_PHOTO = "UI/AreasPhoto";
    static constexpr const char* PATH_TO_BUSINESS = "Business";
    static constexpr const char* PATH_TO_BUSINESS_PREFABS = "Business/BusinessPrefabs";
    static constexpr const char* PATH_TO_BUSINESS_ACTIONS =
        "Business/BusinessActionsScriptableObjects";
    static constexpr const char* PATH_TO_BUILDING_SCRIPTABLE_OBJECTS =
        "BuildingInteractScriptableObjects";
    static constexpr const char* PATH_TO_PASSERS = "PassersData";
    static constexpr const char* PATH_TO_TEXT_STYLES_SETTINGS = "TextStyleAtlassesSettings";
    static constexpr const char* PATH_TO_NOTIFICATIONS = "UI/Notifications";
    static constexpr const char* PATH_TO_PUZZLE_SHOTS_FOLDER = "UI/PuzzleShots";
    static constexpr const char* PATH_TO_PRE_LEVEL_LOADERS = "UI/PreLevelLoader";
    static constexpr const char* PATH_TO_ASSETS_BUNDLES_FOLDER = "AssetBundles";

    // Assets and files
    static constexpr const char* CHARACTER_DATA_BASE = "CharacterDataBase";
    static constexpr const char* SPECIAL_OFFERS_DATA_BASE = "SpecialOffersSO";
    static constexpr const char* FILE_PATH_MAILS = "mails";
    static constexpr const char* FILE_PATH_AREAS_PHOTO_ASSET = "AreasPhotoSprites";
    static constexpr const char* FILE_PATH_QUEST_ICONS_ASSET = "QuestIcons";
    static constexpr const char* FILE_PATH_CUSTOMIZATION_ICONS_ASSET = "CustomizationIcons";
    static constexpr const char* FILLE_PATH_PUZZLE_SHOTS_ASSET = "PuzzleShotsDataBase";
    static constexpr const char* FILE_PATH_PRE_LEVEL_LOADERS = "PreLevelLoaderArraySO";
    static constexpr const char* FILE_PATH_MATCH3_TOOLTIPS = "Match3TooltipArraySO";
    static constexpr const char* FILE_PATH_GEM_DATABASE = "ColoredGemDatabase";
    static constexpr const char* PHOTO_FILE_PREFIX = "photo_";
    static constexpr const char* FILE_EXTENSION_PNG = "png";
    static constexpr const char* FILE_EXTENSION_PREFAB = "prefab";
    static constexpr const char* FILE_EXTENSION_XML = "xml";
    static constexpr const char* FILE_EXTENSION_ASSET = "asset";
    static constexpr const char* FILE_EXTENSION_MATERIAL = "mat";
    static constexpr const char* FILE_EXTENSION_JSON = "json";

    // The park: presses in seconds, dragging in pixels
    static constexpr const char* BUILDINGS_ROOT_GAMEOBJECT_NAME = "Locations";
    static constexpr int CELL_SIZE_HISTORICAL_PHOTO = 128;
    static constexpr float BUILDING_START_PRESS_DURATION = 0.25f;
    static constexpr float BUILDING_END_PRESS_DURATION = 1.15f;
    static constexpr float BUILDING_DRAGGING_DISTANCE = 10.0f;

    // Friends and sessions; delays in seconds
    static constexpr float FACEBOOK_REQUESTS_SHORT_DELAY = 2.0f;
    static constexpr float FACEBOOK_REQUESTS_LONG_DELAY = 10.0f;
    static constexpr const char* FB_REQUEST_DATA_INVITE = "inv";
    static constexpr const char* USER_INPUT_NAME = "name";
    static constexpr const char* USER_AVATAR_ID = "aid";
    static constexpr const char* UNAUTHORIZED_SESSION = "UNAUTH";
    static constexpr int SESSION_DISCONNECT_TIME = 600000;  // milliseconds

    // Sounds
    static constexpr const char* UI_AUDIO_CLIP_NAME_TASK = "ui_task";
    static constexpr const char* UI_AUDIO_CLIP_NAME_GET_TASK = "ui_task_get";
    static constexpr const char* UI_AUDIO_CLIP_NAME_PRESS_CUSTOMIZE = "ui_press_to_customize";

    static constexpr const char* PRODUCT_NAME = "Velmora";
};

}  // namespace core
