#include <gmock/gmock.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/canvas/Canvas.h"
#include "engine/data/Assets.h"
#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "engine/scene/World.h"
#include "sdk/desk/MessageButton.h"
#include "sdk/desk/TicketFormWindow.h"
#include "sdk/desk/TicketWindow.h"

namespace sdk {

// The windows of the support desk without the desk. tests/scripts/to-the-team has all of it.
class DeskWindows : public testing::Test {
protected:
    DeskWindows() { assets::AssetBundlesLoader::LoadShippedBundles(); }

    template <class W>
    W& Open(const char* file) {
        auto& canvas = world.Create("canvas").Add<engine::Canvas>().Object();
        W& window = engine::Assets::Get<engine::Template>(file)->Make(&canvas).Need<W>();
        window.Open();
        return window;
    }

    engine::World world;
    EmojiService emoji;
};

TEST_F(DeskWindows, TakeNamesInAllLanguagesButNoSigns) {
    struct {
        const char* name;
        bool isValid;
    } cases[] = {{"", true},     {"Mila-Zoë O'Neil", true}, {"Мила", true},
                 {"𠮷野", true}, {"Mila 🐼", false},        {"♥", false}};
    for (const auto& [name, isValid] : cases) {
        EXPECT_EQ(TicketFormWindow::IsNameValid(name), isValid) << name;
    }
}

TEST_F(DeskWindows, HandOnALetterOnlyWhenItIsOne) {
    auto& form = Open<TicketFormWindow>("windows/support/TicketFormWindow");
    form.SetData(emoji, "not-arrived", "1");
    std::vector<TicketData> sent;
    form.CreateTicketButtonClickEvent.Add(&form,
                                          [&](TicketData letter) { sent.push_back(letter); });
    form.CreateTicketButtonClick();
    form._message->Field().SetText(" \n");
    form.CreateTicketButtonClick();
    form._message->Field().SetText("Hello?");
    form._email->Field().SetText("mila@example");
    form.CreateTicketButtonClick();
    EXPECT_TRUE(sent.empty());
    form._email->Field().SetText("mila@example.org");
    form._type->Choose(3);
    form.CreateTicketButtonClick();
    ASSERT_EQ(sent.size(), 1u);
    EXPECT_EQ(sent[0].type, TicketType::Gameplay);
    EXPECT_EQ(sent[0].faqId, "not-arrived");

    // It is still there when the player comes back, but not for somebody else.
    form.SetData(emoji, "", "1");
    EXPECT_EQ(form._message->Text(), "Hello?");
    form.SetData(emoji, "", "2");
    EXPECT_EQ(form._message->Text(), "");
}

TEST_F(DeskWindows, ShowWhatWasWrittenAsItWasWritten) {
    auto& thread = Open<TicketWindow>("windows/support/Tiket");
    std::string longest;
    for (int i = 0; i < 500; ++i) {
        longest += "[a] <b>\\n ";
    }
    Message stars;
    stars.type = MessageType::Rating;
    stars.text = R"({"rating":4})";
    std::vector<Message> messages(2);
    messages[0].text = longest;
    messages[1].text = stars.text;  // somebody has typed it
    messages.push_back(stars);
    thread.SetData(emoji, Ticket(), messages);
    world.Steps(2);
    const auto rows = thread.Object().FindAll<MessageButton>();
    ASSERT_EQ(rows.size(), 3u);
    const auto textOf = [](const MessageButton& row) {
        return row._messageRight->Object().Need<engine::Label>().text;
    };
    EXPECT_EQ(textOf(*rows[0]), longest);
    EXPECT_GT(rows[0]->Object().Rect()->Size().y, 3000);
    EXPECT_EQ(textOf(*rows[1]), stars.text);
    EXPECT_TRUE(rows[1]->_rightOrientation->IsOn());
    EXPECT_FALSE(rows[2]->_rightOrientation->IsOn());
    EXPECT_TRUE(rows[2]->_fillStarsIcons->Object().IsOn());
}

// Each letter has its own draft, which goes when the server has it.
TEST_F(DeskWindows, KeepWhatHasntBeenSent) {
    auto& thread = Open<TicketWindow>("windows/support/Tiket");
    Ticket first;
    first.id = "1";
    Ticket second;
    second.id = "2";
    thread.SetData(emoji, first, {});
    thread._message->Field().SetText("Hello?");
    thread.SetData(emoji, second, {});
    EXPECT_EQ(thread._message->Text(), "");
    thread.SetData(emoji, first, {});
    EXPECT_EQ(thread._message->Text(), "Hello?");
    thread.OnPosted();
    EXPECT_EQ(thread._message->Text(), "");
    EXPECT_EQ(thread.Object().FindAll<MessageButton>().size(), 1u);
}

// The field in which somebody writes stays in sight.
TEST_F(DeskWindows, MakeRoomForAKeyboardOnTheScreen) {
    auto& thread = Open<TicketWindow>("windows/support/Tiket");
    thread.SetData(emoji, Ticket(), {});
    const auto bottom = [&] {
        world.Steps(3);
        const engine::RectTransform& field = *thread._message->Object().Rect();
        return engine::PlaceOnScreen(field).y - field.Size().y / 2;
    };
    const float usual = bottom();
    thread._message->Field().SetFocused(true);
    EXPECT_FLOAT_EQ(bottom(), usual);
    engine::Input::SetKeyboardHeight(500);
    EXPECT_NEAR(bottom(), 524, 2);
    engine::Input::SetKeyboardHeight(0);
    EXPECT_FLOAT_EQ(bottom(), usual);
}

}  // namespace sdk
