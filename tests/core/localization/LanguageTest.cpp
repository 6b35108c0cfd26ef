#include "core/localization/Language.h"

#include <gmock/gmock.h>

#include "core/localization/TimeFormatManager.h"
#include "core/spare/StringExtensions.h"
#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"
#include "engine/scene/Routine.h"
#include "engine/scene/World.h"
#include "tests/TemporaryFolder.h"

namespace core {

class ShownText : public engine::Component, public ILocalize {
    REFLECTED(engine::Component)
    std::string text;
    void OnLanguageSwitch() override { text = Language::Get("Greeting"); }
};
FIELDS(ShownText)

class LanguageTest : public testing::Test {
protected:
    LanguageTest() {
        Write("LocalizationSettings.asset",
              "LocalizationSettings\n"
              "  languageFilter EN PT_BR DE\n"
              "  sheetInfos\n    - Common\n    - Quests\n    - Predef\n");
        Write("EN_Common.texts",
              "Greeting \"Hello\"\nplural_forms \"^1$;^[2-4]$\"\n"
              "TimerFormat.Days \"{0}d {1}h\"\nTimerFormat.Hours \"{0}h {1}m\"\n"
              "TimerFormat.Minutes \"{0}m {1}s\"\nTimerFormat.Seconds \"{0}s\"\n");
        Write("EN_Predef.texts", "Ok \"OK\"\n");
        Write("DE_Common.texts", "Greeting \"Hallo\"\n");
        engine::Content::AddBundle(folder.path);
        engine::Preferences::DeleteAll();
        world.Create("canvas").tag = "MainCanvas";
        engine::Device::SetLocale("en_GB");
    }

    void Write(const std::string& file, const std::string& text) {
        engine::Files::Write(folder / "Languages" / file, text);
    }

    TemporaryFolder folder;
    engine::World world;
};

TEST_F(LanguageTest, StartsInTheSavedThenTheDevicesThenTheDefaultLanguage) {
    struct Case {
        const char *saved, *device;
        LanguageCode starts;
    };
    for (Case c : {Case{"", "de_AT", LanguageCode::DE},
                   {"", "pt_PT", LanguageCode::PT_BR},
                   {"", "fr_FR", LanguageCode::EN},
                   {"DE", "pt_PT", LanguageCode::DE},
                   {"FR", "de_DE", LanguageCode::DE},
                   {"", "iv", LanguageCode::EN}}) {
        engine::Preferences::DeleteAll();
        if (*c.saved) {
            engine::Preferences::SetText("D2O_lastLanguage", c.saved);
        }
        engine::Device::SetLocale(c.device);
        Language::Init(std::make_unique<LanguageLoader>());
        EXPECT_EQ(Language::CurrentLanguage(), c.starts) << c.saved << " on " << c.device;
        EXPECT_EQ(engine::Preferences::GetText("D2O_lastLanguage"), engine::NameOf(c.starts));
    }
}

TEST_F(LanguageTest, FindsTextsInTheirSheetThenAmongThePredefined) {
    Language::Init(std::make_unique<LanguageLoader>());
    Language::SwitchLanguage(LanguageCode::EN, true);
    EXPECT_EQ(Language::Get("Greeting"), "Hello");
    EXPECT_EQ(Language::Get("Ok", "Quests"), "OK");
    EXPECT_EQ(Language::Get("Greeting", "Quests"), "#!#Greeting#!#");
    EXPECT_EQ(Language::CurrentPf().GetPluralizedKey("Coins", "1"), "Coins.pf0");
    EXPECT_EQ(Language::CurrentPf().GetPluralizedKey("Coins", "3"), "Coins.pf1");
    EXPECT_EQ(Language::CurrentPf().GetPluralizedKey("Coins", "7"), "Coins.pf2");
    EXPECT_EQ(TimeFormatManager::FormatTime(TimeFrom::Days, 3600), "1h 0m");
    EXPECT_EQ(TimeFormatManager::FormatTime(TimeFrom::Days, 100000), "1d 3h");
    EXPECT_EQ(TimeFormatManager::FormatTime(TimeFrom::Minutes, 3700), "61m 40s");
    EXPECT_EQ(TimeFormatManager::FormatTime(TimeFrom::Seconds, 3700), "3700s");
}

TEST_F(LanguageTest, FeaturesAddToAnySheetFromFoldersOfTheirOwn) {
    Write("Kite/EN_Common.texts", "Greeting \"Wind!\"\nKite \"A kite\"\n");
    Write("Kite/DE_Common.texts", "Kite \"Ein Drachen\"\n");
    Write("Kite/EN_Kites.texts", "Line \"Mind the string.\"\n");
    Language::Init(std::make_unique<LanguageLoader>());
    EXPECT_EQ(Language::Get("Kite"), "A kite");
    EXPECT_EQ(Language::Get("Greeting"), "Hello");
    EXPECT_EQ(Language::Get("Line", "Kites"), "Mind the string.");
    Language::SwitchLanguage("DE");
    EXPECT_EQ(Language::Get("Kite"), "Ein Drachen");
}

TEST_F(LanguageTest, ASwitchRefreshesHiddenTextsTooAndTellsItsListeners) {
    Language::Init(std::make_unique<LanguageLoader>());
    Language::SwitchLanguage("EN");
    engine::SceneObject& hidden = world.Create("text", world.FindByTag("MainCanvas"));
    ShownText& shown = hidden.Add<ShownText>();
    hidden.SetActive(false);
    int switches = 0;
    Language::OnSuccessSwitch().Add(&shown, [&switches] { ++switches; });
    EXPECT_FALSE(Language::SwitchLanguage("en"));
    EXPECT_FALSE(Language::SwitchLanguage(LanguageCode::FR));
    EXPECT_EQ(switches, 0);
    EXPECT_TRUE(Language::SwitchLanguage("de"));
    EXPECT_EQ(shown.text, "Hallo");
    EXPECT_TRUE(Language::SwitchLanguage(LanguageCode::DE, true));
    EXPECT_EQ(switches, 2);
}

TEST_F(LanguageTest, ALanguageThatCantBeLoadedLeavesTheOldOne) {
    struct SlowLoader : LanguageLoader {
        bool NeedToLoadAtlasses(LanguageCode code) override { return code == LanguageCode::DE; }
        void LoadAdditiveLanguage(LanguageCode, std::function<void(bool)> loaded) override {
            report = std::move(loaded);
        }
        std::function<void(bool)> report;
    };
    auto made = std::make_unique<SlowLoader>();
    SlowLoader& loader = *made;
    Language::Init(std::move(made));
    Language::SwitchLanguage("EN");
    EXPECT_TRUE(Language::SwitchLanguage("DE"));
    loader.report(false);
    EXPECT_EQ(Language::CurrentLanguage(), LanguageCode::EN);
    EXPECT_EQ(engine::Preferences::GetText("D2O_lastLanguage"), "EN");
    EXPECT_TRUE(Language::SwitchLanguage("DE"));
    loader.report(true);
    EXPECT_EQ(Language::Get("Greeting"), "Hallo");
}

TEST(StringExtensionsTest, UndoesTheAmpersandLast) {
    EXPECT_EQ(StringExtensions::UnescapeXML("&quot;a&quot; &amp;lt; &lt;b&gt;"), "\"a\" &lt; <b>");
}

}  // namespace core
