/*
 * Writes into a text field with typed letters and pressed keys and checks its text, its focus and
 * what it tells. Type turns one string into a row of input calls, and ended collects the text told
 * whenever writing ends. The field needs the focus to hear the keys, which is why a tap comes
 * before the typing.
 */
#include "engine/canvas/TextField.h"

#include <gmock/gmock.h>

#include "engine/canvas/Label.h"
#include "engine/input/Clipboard.h"
#include "tests/engine/input/Hand.h"

namespace engine {

class TextFieldTest : public testing::Test, protected Hand {
protected:
    TextFieldTest() {
        field.ended.Add(&field, [this](const std::string& text) { ended.push_back(text); });
    }

    // Words are typed, names of keys in angle brackets are pressed: "pear<Left>".
    void Type(std::string_view keys) {
        // Takes one key or one run of letters off the front at a time. A plus holds a key and a
        // minus lets it go: "<+Left Shift><Left><-Left Shift>" selects one letter.
        while (!keys.empty()) {
            if (keys[0] == '<') {
                std::string key(keys.substr(1, keys.find('>') - 1));
                // Comes before the sign is cut off, since the length with the sign and two
                // brackets has to go.
                keys.remove_prefix(key.size() + 2);
                bool holds = key.starts_with('+');
                bool lets = key.starts_with('-');
                key = key.substr(holds || lets);
                if (!lets) {
                    Input::PressKey(key);
                }
                if (!holds) {
                    Input::ReleaseKey(key);
                }
            } else {
                // Without another bracket find gives npos, and the minimum takes all that is left.
                std::size_t end = std::min(keys.find('<'), keys.size());
                Input::Type(std::string(keys.substr(0, end)));
                keys.remove_prefix(end);
            }
        }
        world.Steps(40);
    }

    SceneObject& object = Part("TextField", {0, 0});
    TextField& field = *object.Get<TextField>();
    std::vector<std::string> ended;
};

TEST_F(TextFieldTest, IsWrittenInByKeys) {
    struct Case {
        const char* keys;
        const char* text;
    };
    Tap({300, 50});
    // After two Lefts in "pear" the caret is behind "pe", so an a makes "peaar". Ctrl and Left go
    // from the end of "one two " to before "two", Backspace with Ctrl takes "one ", and "1 " is
    // written there. The pear goes as one letter, though it has four bytes.
    for (const Case& one : {
             Case{"pear", "pear"},
             Case{"pear<Left><Left>a", "peaar"},
             Case{"pear<Backspace><Home><Delete>x", "xea"},
             Case{"grüße 🍐<Left><Backspace><Delete>", "grüße"},
             Case{"one two<+Left Shift><Left><Left><Left><-Left Shift>2", "one 2"},
             Case{"one two <+Left Ctrl><Left><Backspace><-Left Ctrl>1 ", "1 two "},
             Case{"ab<+Left Ctrl><A><X><V><V><-Left Ctrl>", "abab"},
             Case{"a\nb\tc", "abc"},
         }) {
        field.SetText("");
        Type(one.keys);
        EXPECT_EQ(field.Text(), one.text) << one.keys;
    }
}

TEST_F(TextFieldTest, TakesOnlyWhatFits) {
    struct Case {
        TextKind kind;
        int limit;
        const char* typed;
        const char* text;
    };
    field.accepts = [](char32_t letter) { return letter != U'<'; };
    Tap({300, 50});
    for (const Case& one :
         {Case{TextKind::Free, 0, "a<b", "ab"}, Case{TextKind::Free, 3, "äöüß", "äöü"},
          Case{TextKind::Whole, 0, "--12.5-x", "-125"},
          Case{TextKind::Decimal, 0, "1.2.5e3", "1.253"}}) {
        field.kind = one.kind;
        // The limit counts letters and not bytes, as "äöü" has six, and 0 sets none.
        field.limit = one.limit;
        field.SetText("");
        // Not through Type of the fixture, which would read "<b" as a key.
        Input::Type(one.typed);
        world.Step();
        EXPECT_EQ(field.Text(), one.text) << one.typed;
    }
}

TEST_F(TextFieldTest, EndsWithReturnEscapeOrAPressElsewhere) {
    Tap({300, 50});
    Type("pear<Return>x");
    Tap({300, 50});
    // Escape gives up the s, so "pear" is told once more.
    Type("s<Escape>");
    Tap({300, 50});
    Type("<End>s");
    Tap({900, 900});
    EXPECT_THAT(ended, testing::ElementsAre("pear", "pear", "pears"));
}

TEST_F(TextFieldTest, KeepsWhatWasWrittenWhenAPhonesBackKeyPutsTheKeyboardAway) {
    field.SetText("pear");
    Tap({300, 50});
    Type("<End>s<AC Back>");
    EXPECT_FALSE(field.IsFocused());
    EXPECT_THAT(ended, testing::ElementsAre("pears"));
}

TEST_F(TextFieldTest, LosesTheFocusByCodeOnlyWhereThereIsAScreenKeyboard) {
    field.SetFocused(true);
    field.SetFocused(false);
    // No screen keyboard is up yet, so the focus stays.
    EXPECT_TRUE(field.IsFocused());
    Input::SetKeyboardHeight(400);
    field.SetFocused(false);
    EXPECT_FALSE(field.IsFocused());
    field.SetFocused(true);
    object.SetActive(false);
    EXPECT_FALSE(field.IsFocused());
}

TEST_F(TextFieldTest, MovesALongTextAlongWithTheCaret) {
    const SceneObject& label = *object.FindByName("label");
    float start = label.WorldPosition().x;
    Tap({300, 50});
    Type("a name that is much too long for any field there is");
    EXPECT_LT(label.WorldPosition().x, start - 200);
    Type("<Home>");
    EXPECT_FLOAT_EQ(label.WorldPosition().x, start);
}

TEST_F(TextFieldTest, SelectsWithTheMouse) {
    field.SetText("one two");
    const Label& label = *object.FindByName("label")->Get<Label>();
    auto before = [&](int unit) {
        return label.Object().WorldPosition().Flat() + label.Area().Min() +
               label.Layout().Caret(unit) - Vec2(0, 10);
    };
    Tap({300, 50});
    // Units 4 to 6 are "two", which the next typing replaces.
    Drag(before(4), before(7));
    Type("2");
    EXPECT_EQ(field.Text(), "one 2");
}

}  // namespace engine
