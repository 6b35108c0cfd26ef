#include "sdk/emoji/TextManager.h"

#include <gmock/gmock.h>

#include <set>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Preferences.h"
#include "engine/base/Text.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/data/Assets.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "sdk/emoji/ActionTextHelper.h"
#include "sdk/emoji/EmojiPicker.h"
#include "sdk/kit/LinkText.h"
#include "sdk/kit/TruncatedText.h"
#include "tests/StepUntil.h"
#include "tests/TemporaryFolder.h"
#include "tests/engine/text/GameFonts.h"
#include "tools/LocalServer.h"

namespace sdk {

using engine::ImageId;
using engine::Quad;
using engine::Vec2;

// What people write, with the pictures that the server has.
class TextManagerTest : public engine::GameFonts {
protected:
    TextManagerTest() : server(folder / "server/accounts.db", {"--test"}) {
        assets::AssetBundlesLoader::LoadShippedBundles();
        engine::Preferences::Open(folder.path);
        server.BeTheGameServer();
        emoji.emplace();
    }

    template <class LabelType, class Manager>
    Manager& Make(Vec2 size) {
        auto& label = world.Create("letter").Add<LabelType>();
        label.Object().Rect()->SetSize(size);
        label.align = engine::TextAcross::Left;
        return label.Object().template Add<Manager>();
    }

    static std::vector<Quad> Pictures(const TextManager& manager) {
        engine::DrawList list;
        manager.Paint({.list = list});
        return list.Quads();
    }

    static std::string Describe(const EmojiText& text) {
        std::string all = text.text;
        for (const EmojiPosition& one : text.emoji) {
            all += " " + one.emoji + "@" + std::to_string(one.position);
        }
        return all;
    }

    TemporaryFolder folder;
    engine::World world;
    tools::LocalServer server;
    std::optional<EmojiService> emoji;
};

TEST_F(TextManagerTest, ReadsWhatPeopleWriteInAnyLanguage) {
    struct {
        const char* written;
        const char* shown;
    } cases[] = {
        {"", ""},
        {"<color=#ff0000>[a] {0} </color> <u>b</u> \\n",
         "<color=#ff0000>[a] {0} </color> <u>b</u> \\n"},
        {"Грüße 小熊猫", "Грüße 小熊猫"},
        {"Hi 😀!", "Hi \u2001! 1f600@3"},
        {"❤️❤", "\u2001\u2001 2764@0 2764@1"},  // with the selector and without
        {"👍🏽 ok", "\u2001 ok 1f44d@0"},      // a colour of skin that nobody drew
        {"a👩‍🚀b", "a\u2001b"},         // nobody drew her at all
        {"𝄞𝄞😀", "𝄞𝄞\u2001 1f600@4"},          // letters of two units
        {"→ ♪", "→ ♪"},                        // signs that the font has
    };
    const engine::Font& font = engine::Font::Find("");
    for (const auto& each : cases) {
        EXPECT_EQ(Describe({each.written, *emoji, font, EmojiText::Tags::AreText}), each.shown);
    }
}

// The caret of a field counts the units of what was written.
TEST_F(TextManagerTest, LeavesEachUnitInItsPlaceWhileSomebodyWrites) {
    const engine::Font& font = engine::Font::Find("");
    for (const char* written : {"a😀b", "❤️❤", "👍🏽 ok", "a👩‍🚀b", "𝄞😀→", "小熊猫\n🐼"}) {
        const EmojiText text(written, *emoji, font, EmojiText::Tags::AreText,
                             EmojiText::Units::Stay);
        EXPECT_EQ(engine::ToUtf16(text.text).size(), engine::ToUtf16(written).size()) << written;
    }
}

TEST_F(TextManagerTest, WritesTheEmojiThatArePressed) {
    auto& canvas = world.Create("canvas").Add<engine::Canvas>().Object();
    auto& field = engine::Assets::Get<engine::Template>("parts/DeskField")->Make(&canvas);
    auto& picker = engine::Assets::Get<engine::Template>("parts/EmojiPicker")->Make(&field);
    auto& writer = field.Need<InputFieldManager>();
    writer.SetData(*emoji);
    writer.Field().SetFocused(true);
    engine::Input::Type("Hi ");
    world.Step();
    picker.Need<EmojiPicker>().Toggle();
    const auto buttons = picker.FindByName("emojiSheet")->FindAll<TextManager>();
    ASSERT_EQ(buttons.size(), 60u);
    for (const std::size_t one : {0, 42}) {
        buttons[one]->Object().FindAbove<engine::Button>()->Click();
    }
    engine::Input::Type("!");
    world.Step();
    EXPECT_EQ(writer.Text(), "Hi 😀🐼!");
    engine::Input::PressKey("Escape");  // the back key loses nothing
    world.Step();
    EXPECT_EQ(writer.Text(), "Hi 😀🐼!");
    EXPECT_TRUE(StepUntil([&] { return Pictures(*field.Find<TextManager>()).size() == 2; }));
}

TEST_F(TextManagerTest, FindsTheLongestEmoji) {
    EXPECT_EQ(EmojiService::GetConvertedString("1f1e9-1f1ea"), "🇩🇪");
    EXPECT_EQ(emoji->FindAt("😀😀").length, 4u);
    EXPECT_EQ(emoji->FindAt("x😀").length, 0u);
}

TEST_F(TextManagerTest, HasAPictureForEachEmojiOfTheTable) {
    EXPECT_EQ(emoji->EmojiCollection().size(), 60u);
    for (const auto& [letters, name] : emoji->EmojiCollection()) {
        const auto picture = emoji->LoadEmojiTexture(name);
        ASSERT_TRUE(StepUntil([&] { return !picture.IsPlaying(); }));
        EXPECT_TRUE(picture.Result().HasTexture()) << picture.Result().url;
    }
    const auto nobody = emoji->LoadEmojiTexture("../SpecialOffers");
    ASSERT_TRUE(StepUntil([&] { return !nobody.IsPlaying(); }));
    EXPECT_EQ(nobody.Result().code, 404);
}

// Emoji in a row are broken into lines, and each picture lies inside the label.
TEST_F(TextManagerTest, LaysPicturesWhereTheEmojiStood) {
    auto& letter = Make<engine::Label, TextManager>({200, 300});
    std::string written;
    for (int i = 0; i < 12; ++i) {
        written += "🦆";
    }
    letter.SetText(*emoji, written);
    ASSERT_TRUE(StepUntil([&] { return !Pictures(letter).empty(); }));
    const std::vector<Quad> pictures = Pictures(letter);
    ASSERT_EQ(pictures.size(), 12u);
    std::set<float> heights;
    for (const Quad& quad : pictures) {
        EXPECT_GE(quad.corners[0].x, letter.Area().Min().x - 0.1f);
        EXPECT_LE(quad.corners[2].x, letter.Area().Max().x + 0.1f);
        heights.insert(quad.corners[0].y);
    }
    EXPECT_EQ(heights.size(), 3u);

    letter.SetText(*emoji, "no duck");
    EXPECT_TRUE(Pictures(letter).empty());
}

// As long as a letter may be. It is laid out within the call, and nothing of it is missing.
TEST_F(TextManagerTest, ShowsALetterOfFiveThousandSigns) {
    auto& letter = Make<engine::Label, TextManager>({900, 8000});
    std::string written;
    for (int i = 0; i < 500; ++i) {
        written += "Ente [🦆] 鸭";  // ten signs
    }
    letter.SetText(*emoji, written);
    ASSERT_TRUE(StepUntil([&] { return !Pictures(letter).empty(); }));
    EXPECT_EQ(Pictures(letter).size(), 500u);
    const auto& layout = letter.Object().Need<engine::Label>().Layout();
    EXPECT_EQ(layout.Characters(), 5000);
    EXPECT_LT(layout.Preferred().y, 8000);
}

TEST_F(TextManagerTest, MakesAnEmojiLargeThatIsAlone) {
    auto& letter = Make<engine::Label, TextManager>({400, 300});
    letter._bigImageSize = 100;
    auto sizeOf = [&](const char* written) {
        letter.SetText(*emoji, written);
        EXPECT_TRUE(StepUntil([&] { return !Pictures(letter).empty(); }));
        const Quad picture = Pictures(letter)[0];
        return picture.corners[2].x - picture.corners[0].x;
    };
    const float usual = sizeOf("Hi 🐼");
    EXPECT_LT(usual, 50);
    EXPECT_FLOAT_EQ(sizeOf("🐼"), 100);
    EXPECT_FLOAT_EQ(sizeOf("🐼🐼"), usual);
}

TEST_F(TextManagerTest, LaysNothingOverWhatWasCutOff) {
    auto& title = Make<TruncatedText, TextManager>({300, 60});
    auto& text = title.Object().Need<TruncatedText>();
    text._isTruncateByLine = true;
    title.SetText(*emoji, "🐼 My fountain is dry, and yesterday it was still full 🐼🐼🐼");
    ASSERT_TRUE(StepUntil([&] { return !Pictures(title).empty(); }));
    EXPECT_EQ(Pictures(title).size(), 1u);
    EXPECT_TRUE(text.text.ends_with("…"));
    EXPECT_EQ(text.Layout().Lines().size(), 1u);
}

TEST_F(TextManagerTest, AsksAgainForAPictureThatDidntCome) {
    server.Order(R"({"command": "emoji", "status": 503, "times": 3})");
    auto& letter = Make<engine::Label, TextManager>({400, 300});
    letter.SetText(*emoji, "🐼");
    EXPECT_TRUE(StepUntil([&] { return !Pictures(letter).empty(); }, 20));
    EXPECT_EQ(server.TakeRequests().GetItems().size(), 4u);
}

TEST_F(TextManagerTest, PressesLinksBesideEmojiAndBrackets) {
    auto& answer = Make<ActionText, ActionTextHelper>({900, 60});
    std::string done;
    answer.SetData(*emoji, {[&] { done += "first"; }, [&] { done += "second"; }},
                   "🐼 [1] " + ActionTextHelper::Link("a [video] 🐼") + " or " +
                       ActionTextHelper::Link("friends") + ", <s>coins</s>");
    auto& text = answer.Object().Need<ActionText>();
    EXPECT_EQ(text.text, "\u2001 [1] a [video] \u2001 or friends, coins");
    auto press = [&](int unit) {
        const engine::TextLayout& layout = text.Layout();
        const Vec2 place =
            layout.Caret(unit) + Vec2(2, -layout.CaretHeight() / 2) + text.Area().Min();
        text.WhenClicked({.place = text.Object().ToWorld().Point({place.x, place.y, 0}).Flat()});
    };
    press(3);   // [1]
    press(18);  // or
    EXPECT_EQ(done, "");
    press(24);
    press(9);
    EXPECT_EQ(done, "secondfirst");
}

}  // namespace sdk
