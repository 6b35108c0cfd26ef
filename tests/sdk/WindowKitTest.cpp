#include <gmock/gmock.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/canvas/TextField.h"
#include "engine/data/Assets.h"
#include "engine/draw/Display.h"
#include "engine/input/Input.h"
#include "engine/motion/Animator.h"
#include "engine/scene/World.h"
#include "sdk/kit/ButtonWithCooldown.h"
#include "sdk/kit/CodeInputField.h"
#include "sdk/kit/EmailInputField.h"
#include "sdk/kit/LinkText.h"
#include "sdk/kit/LocalizationManager.h"
#include "sdk/kit/ObjectPool.h"
#include "sdk/kit/ServiceWindows.h"
#include "sdk/overlay/KorvaneIdOverlay.h"

namespace sdk {

// What the windows of the SDK consist of.
class WindowKit : public testing::Test {
protected:
    WindowKit() { assets::AssetBundlesLoader::LoadShippedBundles(); }

    engine::SceneObject& Make(const char* file) {
        return engine::Assets::Get<engine::Template>(file)->Make();
    }

    engine::World world;
};

TEST_F(WindowKit, GivesServicesASheetOfTheirOwnWhereTheAddressLeavesNoRoom) {
    struct Case {
        engine::Vec2 screen;
        int services;
        bool isSplit;
    };
    KorvaneIdOverlayFactory factory;
    for (const auto& [screen, services, isSplit] : {Case{{1400, 1000}, 2, true},
                                                    {{1400, 1000}, 1, false},
                                                    {{1440, 1080}, 2, false},
                                                    {{900, 1600}, 1, false},
                                                    {{900, 1600}, 2, true},
                                                    {{900, 1600}, 3, true},
                                                    {{1000, 1000}, 0, true},
                                                    {{1000, 1000}, 4, true}}) {
        engine::Display::Set(screen);
        EXPECT_EQ(factory.GetCurrentOverlay().ShouldLoginScreenBeSplitted(services), isSplit)
            << screen.x << " x " << screen.y << " with " << services;
    }
    engine::Display::Set(engine::Display::ReferenceSize);
}

TEST_F(WindowKit, ShowsEachDigitInItsCellAndWhereTheNextOneGoes) {
    auto& code = *Make("windows/account/CodeEntering").Find<CodeInputField>();
    code.Field().SetFocused(true);
    engine::Input::Type("12x3");
    world.Steps(2);
    std::string shown;
    for (std::size_t i = 0; i < 6; ++i) {
        shown += code._placeholders[i]->IsOn() ? "|" : code._numbers[i]->text + ".";
    }
    EXPECT_EQ(shown, "1.2.3.|..");
    EXPECT_FALSE(code.IsCodeValid());
    engine::Input::Type("4567");
    world.Steps(2);
    EXPECT_TRUE(code.IsCodeValid());
    EXPECT_EQ(code.GetCode(), 123456u);
}

TEST_F(WindowKit, SaysThatAnAddressWontDoOnlyWhenNobodyWritesAnyMore) {
    auto& email = *Make("windows/account/LoginWithEmail").Find<EmailInputField>();
    auto isInvalid = [&] { return email.Object().Get<engine::Animator>()->GetBool("Invalid"); };
    for (const auto& [text, isValid] :
         {std::pair("mila@example.org", true), std::pair("mila@example", false),
          std::pair("mila", false), std::pair("a b@example.org", false)}) {
        engine::Input::SetFocus(email.Object().Get<engine::TextField>());
        email.SetText(text);
        world.Steps(2);
        EXPECT_FALSE(isInvalid()) << text;
        engine::Input::SetFocus(nullptr);
        world.Steps(2);
        EXPECT_EQ(isInvalid(), !isValid) << text;
    }
}

// The back key puts the keyboard away, so that one can reach the button below.
TEST_F(WindowKit, KeepsWhatWasWrittenWhenTheKeyboardGoes) {
    for (const auto& [file, text] :
         {std::pair("windows/account/LoginWithEmail", "mila@example.org"),
          std::pair("windows/account/CodeEntering", "123456")}) {
        auto& field = *Make(file).Find<engine::TextField>();
        field.SetFocused(true);
        engine::Input::Type(text);
        world.Steps(2);
        engine::Input::PressKey("Escape");
        world.Steps(2);
        EXPECT_FALSE(field.IsFocused());
        EXPECT_EQ(field.Text(), text);
    }
}

TEST_F(WindowKit, CountsTheTimeInWhichSomebodyLookedForTheLetter) {
    engine::Clock::UseVirtual(0);
    auto& again = *Make("windows/account/CodeEntering").Find<ButtonWithCooldown>();
    again.SetCooldown(60);
    world.Steps(1);
    EXPECT_EQ(again._timeLeft->text, "1:00");
    engine::Clock::Advance(40);
    world.Steps(62);
    EXPECT_EQ(again._timeLeft->text, "0:19");
    engine::Clock::Advance(40);
    world.Steps(62);
    EXPECT_TRUE(again.Object().Get<engine::Animator>()->GetBool("Available"));
}

TEST_F(WindowKit, TriesAgainOnlyWhatThePlayerHasntGivenUp) {
    auto& window = Make("windows/account/NoConnection").Need<NoConnectionWindow>();
    std::string done;
    auto show = [&](const std::string& what) {
        window.Show([&done, what] { done += what + " again, "; },
                    [&done, what] { done += what + " never, "; });
    };
    show("first");
    window._closeButton->Click();
    show("second");
    show("third");
    window._retryButton->Click();
    EXPECT_EQ(done, "first never, second again, third again, ");
}

// The lowest thing that somebody writes in has to stay above the keyboard.
TEST_F(WindowKit, RaisesASheetWhileTheScreensKeyboardIsThere) {
    engine::SceneObject& window = Make("windows/account/CodeEntering");
    engine::SceneObject& sheet = *window.Child("sheet");
    world.Steps(60);
    const float rest = sheet.Position().y;
    engine::Input::SetKeyboardHeight(500);
    world.Steps(60);
    EXPECT_GT(sheet.Position().y, rest + 100);
    engine::Input::SetKeyboardHeight(0);
    world.Steps(60);
    EXPECT_EQ(sheet.Position().y, rest);
}

// Those that are pressed are the words that stood in brackets, also when they are broken over
// lines.
TEST_F(WindowKit, FollowsTheWordInBracketsThatWasPressed) {
    auto& text = world.Create("text").Add<ActionText>();
    text.Object().Rect()->SetSize({600, 80});
    std::string done;
    text.SetActions({[&] { done += "rules"; }, [&] { done += "help"; }});
    text.SetText("Read the [rules] or ask for [help]");
    EXPECT_EQ(text.text, "Read the rules or ask for help");
    auto press = [&](std::size_t unit) {
        const engine::TextLayout& layout = text.Layout();
        const engine::Vec2 place = layout.Caret(static_cast<int>(unit)) -
                                   engine::Vec2(0, layout.CaretHeight() / 2) + text.Area().Min();
        const engine::Vec3 onScreen = text.Object().ToWorld().Point({place.x + 2, place.y, 0});
        text.WhenClicked({.place = onScreen.Flat()});
    };
    press(text.text.find("or"));
    EXPECT_EQ(done, "");
    press(text.text.find("help") + 1);
    press(text.text.find("rules") + 1);
    EXPECT_EQ(done, "helprules");
}

TEST_F(WindowKit, HasEveryTextInEveryLanguage) {
    auto keysOf = [](const char* sheet, const char* language) {
        std::vector<std::string> keys;
        const auto* texts = engine::Assets::Get<LocalizationAsset>(
            engine::Format("Localization/localization_asset_{0}_{1}", sheet, language));
        for (const core::LanguageData& text : texts->values) {
            keys.push_back(text.key);
        }
        return keys;
    };
    for (const char* sheet : LocalizationManager::Sheets) {
        for (const char* language : {"de", "ru", "zh_cn"}) {
            EXPECT_EQ(keysOf(sheet, language), keysOf(sheet, "en")) << language;
        }
    }
    LocalizationManager& texts = LocalizationManager::Instance();
    EXPECT_TRUE(texts.UpdateLanguage("DE"));
    EXPECT_EQ(texts.GetText("GoOn"), "Weiter");
    EXPECT_EQ(texts.GetText("Nothing"), "#Nothing#");
    EXPECT_FALSE(texts.IsLanguageAvailable("tlh"));
}

TEST_F(WindowKit, TakesUpRowsThatWereFreedFirst) {
    engine::SceneObject& list = world.Create("list");
    ObjectPool<engine::Animator> pool([&](engine::SceneObject& parent) -> auto& {
        return world.Create("row", &parent).Add<engine::Animator>();
    });
    engine::Animator& first = pool.GetFreeOrCreateNew(list);
    engine::Animator& second = pool.GetFreeOrCreateNew(list);
    pool.FreeAll();
    EXPECT_EQ(pool.GetActiveObjectsCount(), 0);
    EXPECT_EQ(&pool.GetFreeOrCreateNew(list), &first);
    EXPECT_EQ(&pool.GetFreeOrCreateNew(list), &second);
    EXPECT_EQ(pool.GetAll().size(), 2u);
}

}  // namespace sdk
