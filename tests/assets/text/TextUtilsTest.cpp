#include "game/TextUtils.h"

#include <gmock/gmock.h>

#include "assets/spare/TMPLocalizeWithParameters.h"
#include "assets/spare/UITextMultyColor.h"
#include "assets/text/LocalizationUtils.h"
#include "core/localization/Language.h"
#include "flow/loading/AssetBundleLanguageLoader.h"
#include "tests/GameBundles.h"

namespace assets {

using core::Language;
using game::TextUtils;

class TextsTest : public testing::Test, protected GameBundles {
protected:
    TextsTest() {
        Write("shared/Languages/LocalizationSettings.asset",
              "LocalizationSettings\n  languageFilter EN DE\n  useSystemLanguagePerDefault no\n"
              "  sheetInfos\n    - Common\n    - Match3\n    - Predef\n");
        Write("shared/Languages/EN_Common.texts",
              "TimerFormat.Days \"{0}d {1}h\"\nTimerFormat.Hours \"{0}h {1}m\"\n"
              "TimerFormat.Minutes \"{0}m {1}s\"\nTimerFormat.Seconds \"{0}s\"\n"
              "Time.LastVisitToday today\nTime.LastVisit \"{0} days ago\"\n"
              "plural_forms \"^1$;.\"\nCoin.pf0 coin\nCoin.pf1 coins\n"
              "Price \"{1} for {0}\"\n");
        Write("shared/Languages/DE_Common.texts", "Price \"{0}: {1}\"\n");
        world.Create("canvas").tag = "MainCanvas";
    }

    void Start() {
        LoadBundles();
        Language::Init(std::make_unique<flow::AssetBundleLanguageLoader>());
    }
};

TEST_F(TextsTest, DurationsShowTheirTwoLargestUnits) {
    Start();
    EXPECT_EQ(TextUtils::SecondsToText(59), "59s");
    EXPECT_EQ(TextUtils::SecondsToText(60), "1m 0s");
    EXPECT_EQ(TextUtils::SecondsToText(3600), "1h 0m");
    EXPECT_EQ(TextUtils::SecondsToText(86400 + 7300), "1d 2h");
    EXPECT_EQ(TextUtils::LastVisitToText(86399), "today");
    EXPECT_EQ(TextUtils::LastVisitToText(3 * 86400), "3 days ago");
    EXPECT_EQ(LocalizationUtils::GetPluralized("Coin", "Common", 1), "coin");
    EXPECT_EQ(LocalizationUtils::GetPluralized("Coin", 5), "coins");
}

TEST_F(TextsTest, ALabelFollowsTheLanguage) {
    Start();
    engine::SceneObject& object = world.Create("price", world.FindByTag("MainCanvas"));
    auto& label = object.Add<engine::Label>();
    auto& text = object.Add<TMPLocalizeWithParameters>();
    text.SetTextKey("Price", "");
    text.parameters = {"Toy", "30"};
    world.Step();
    EXPECT_EQ(label.text, "30 for Toy");
    Language::SwitchLanguage("DE");
    EXPECT_EQ(label.text, "Toy: 30");
}

TEST_F(TextsTest, TheTextBundleIsNewerThanWhatShipsButForThePredefinedTexts) {
    Write("settings_text/Languages/EN_Common.texts", "Price new\n");
    Write("settings_text/Languages/EN_Predef.texts", "Ok new\n");
    Write("a/Languages/EN_Common.texts", "Price old\n");
    Write("a/Languages/EN_Predef.texts", "Ok old\n");
    Start();
    EXPECT_EQ(Language::Get("Price", "Common"), "new");
    EXPECT_EQ(Language::Get("Ok", "Predef"), "old");
}

TEST_F(TextsTest, ALanguageWhoseLettersCantBeHadIsNotTaken) {
    Write("settings/TextStyleAtlassesSettings.asset",
          "TextStyleAtlassesSettings\n  atlasses\n    - DE settings_languages fonts.txt\n");
    Start();
    Language::SwitchLanguage("DE");
    EXPECT_EQ(Language::CurrentLanguage(), core::LanguageCode::EN);
    Write("settings_languages/fonts.txt", "");
    LoadBundles();
    Language::SwitchLanguage("DE");
    EXPECT_EQ(Language::CurrentLanguage(), core::LanguageCode::DE);
}

TEST(TextUtilsTest, ComparesANumberWithATest) {
    struct Case {
        const char* expressions;
        int value;
        bool fits;
    };
    for (Case c : {Case{"> 5", 7, true},
                   {"> 5", 5, false},
                   {"<= 5", 5, true},
                   {">= 5", 4, false},
                   {"== 5", 5, true},
                   {"!= 5", 5, false},
                   {"> 1,< 5", 3, true},
                   {"> 1,< 5", 6, false},
                   {"> 1,", 3, false},
                   {">5", 7, false},
                   {"> -5", 7, false},
                   {"> ", 7, false},
                   {"5", 5, false},
                   {"", 0, false}}) {
        EXPECT_EQ(TextUtils::ComplexNumberCompare(c.expressions, c.value), c.fits)
            << c.expressions << " with " << c.value;
    }
}

TEST(TextUtilsTest, NamesNobodyEnteredStandForThemselves) {
    EXPECT_EQ(TextUtils::ReplaceDialogueTextByUserInput("Hi %name%, 100% %pet%!"),
              "Hi name, 100% pet!");
    EXPECT_EQ(UITextMultyColor::GetStringWithColorKeys({"2", "#FF0000FF"}, {"/5", "#FFFFFFFF"}),
              "<color=#FF0000FF>2<color=#FFFFFFFF>/5");
}

}  // namespace assets
