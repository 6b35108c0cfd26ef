/*
 * Checks how text is broken into lines, measured, aligned, shrunk, cut off and revealed, mostly by
 * comparing the letters that a layout shows with an expected string. Widths are seldom given as
 * numbers: another layout measures a sample text, and its preferred width becomes the box, so the
 * cases do not hang on the metrics of a font. ShownText turns a layout back into a string for the
 * tests of wrapping, markup and ellipsis. A layout keeps one unit for each UTF-16 unit of its
 * text, even where nothing is shown, so carets, colours and pens are looked up by index.
 */
#include "engine/text/TextLayout.h"

#include "engine/base/Files.h"
#include "engine/base/Text.h"
#include "tests/TemporaryFolder.h"
#include "tests/engine/text/GameFonts.h"

namespace engine {

namespace {

using Kind = TextLayout::Unit::Kind;

class TextLayoutTest : public GameFonts {};

// The letters that one sees, lines parted by "|".
std::string ShownText(const TextLayout& layout) {
    std::string shown;
    std::size_t line = 1;
    // Runs one step past the last unit, because a text that ends in a line break has a last, empty
    // line that starts there. "one\n" has 4 units and its second line starts at 4, which gives
    // "one|".
    for (int i = 0; i <= static_cast<int>(layout.Units().size()); i++) {
        if (line < layout.Lines().size() && layout.Lines()[line].first == i) {
            shown += '|';
            line++;
        }
        if (i < static_cast<int>(layout.Units().size()) && layout.Units()[i].letter) {
            AppendLetter(shown, layout.Units()[i].letter->letter);
        }
    }
    return shown;
}

}  // namespace

TEST_F(TextLayoutTest, WrapsAtBlanksAndBetweenIdeographs) {
    struct {
        const char* text;
        // The preferred width of this text becomes the width of the box, so a case says "wrap as
        // if just this much fitted".
        const char* asWideAs;
        const char* shown;
    } cases[] = {
        {"one two three", "one two three", "one two three"},
        {"one two three", "one two thre", "one two |three"},
        {"one two   three", "one two", "one two   |three"},  // blanks may hang over the edge
        {"one\n\ntwo", "one two", "one||two"},
        {"one\n", "one two", "one|"},
        {"Pinwheel", "Pinw", "Pinw|heel"},
        {"a Pinwheel", "Pinwh", "a |Pinwh|eel"},
        {"10\u00A0000 coins", "10 00000", "10\u00A0000 |coins"},
        {"小熊猫很开心", "小熊猫", "小熊猫|很开心"},
        {"小熊猫，很开心", "小熊猫", "小熊|猫，|很开心"},  // no line starts with a comma
        {"谁家木板挂起来？", "谁家木板挂起", "谁家木板|挂起来？"},
        {"赢了就有星。公园靠星星。", "赢了就有星。公园靠", "赢了就有星。|公园靠星星。"},
        {"你好\n\n小熊猫很开心\n", "小熊猫很开", "你好||小熊猫|很开心|"},
        {"第12关", "第1", "第|12|关"},
        {"a\u2001\u2001\u2001!", "a\u2001\u2001", "a\u2001\u2001|\u2001!"},  // the room of emoji
        {"", "one", ""},
        {"请看<color=#ff0000>政策</color>。继续", "请看政策", "请看政|策。继续"},
    };
    TextStyle style;
    for (const auto& each : cases) {
        float width = TextLayout(each.asWideAs, style).Preferred().x;
        EXPECT_EQ(ShownText({each.text, style, {}, {width, 500}}), each.shown);
    }
}

TEST_F(TextLayoutTest, FitsIntoTheWidthThatItWasMeasuredToHave) {
    // Steps of 3.7 give sizes with fractions, where sums of letter widths round in different ways.
    // A box of exactly the measured width must still hold the text, or a label sized by Preferred
    // would push its last word onto a second line.
    for (float size = 7.3f; size < 90; size += 3.7f) {
        TextStyle style{.size = size};
        const char* text = "Tokyo, Va. Го! 12 yards of red ribbon";
        Vec2 measured = TextLayout(text, style).Preferred();
        EXPECT_EQ(TextLayout(text, style, {}, measured).Lines().size(), 1u) << size;
    }
}

TEST_F(TextLayoutTest, ReadsMarkupAndShowsWhatIsNone) {
    TemporaryFolder folder;
    Files::Write(folder / "coin-of-text.svg", "<svg viewBox=\"0 0 40 20\"></svg>");
    Pictures::AddFolder(folder.path);
    struct {
        const char* text;
        const char* shown;
        // 0 is the style's own colour, higher numbers are those of the tags in order of
        // appearance. A closing tag goes back to the colour around it, so the nested case gives 1,
        // 2, 1, 0, and the closing tag too many changes nothing.
        std::vector<int> colours;  // of each letter
    } cases[] = {
        {"a<color=#ff0000>b</color>c", "abc", {0, 1, 0}},
        {"a<color=#ff000080>b", "ab", {0, 1}},
        {"<color=#ff0000>a<color=#00ff00>b</color>c</color></color>d", "abcd", {1, 2, 1, 0}},
        {"<b>", "<b>", {0, 0, 0}},
        {"1<2", "1<2", {0, 0, 0}},
        {"<color=red>", "<color=red>", std::vector<int>(11)},
        {"<sprite name=coin-of-text>5", "5", {0}},
        {"<sprite name=none>", "<sprite name=none>", std::vector<int>(18)},
    };
    for (const auto& each : cases) {
        TextLayout layout(each.text, {});
        EXPECT_EQ(ShownText(layout), each.shown);
        // Tags keep their units although they show no letters, so an index into the source text is
        // also an index into the units.
        EXPECT_EQ(layout.Units().size(), ToUtf16(each.text).size());
        std::vector<int> colours;
        for (const TextLayout::Unit& unit : layout.Units()) {
            if (unit.letter) {
                colours.push_back(unit.colour);
            }
        }
        EXPECT_EQ(colours, each.colours) << each.text;
        EXPECT_EQ(ShownText({each.text, {}, {.markup = false}}), each.text);
    }

    TextLayout coin("<sprite name=coin-of-text>5", {.size = 30});
    // The picture is 40 by 20 and is drawn as high as the letters: at size 30 it is 30 high and 60
    // wide. The first unit of the tag carries it, and the letter after the tag starts at 60.
    Rect box = coin.Covered(coin.Units()[0]);
    EXPECT_EQ(box.Size(), Vec2(60, 30));
    EXPECT_FLOAT_EQ(coin.Units().back().pen.x, 60);
}

TEST_F(TextLayoutTest, HasAPlaceForEachUnitAndACaretBesideIt) {
    // The face takes two units, the wide blank has one em.
    TextLayout layout("a\U0001F600\u2001b\nc", {.size = 40, .lineSpacing = 1.5f});
    const auto& units = layout.Units();
    // a is unit 0, the face 1 and 2, the wide blank 3, b 4, the line break 5 and c 6.
    ASSERT_EQ(units.size(), 7u);
    EXPECT_EQ(units[2].kind, Kind::Nothing);
    // A caret between the two halves of the face stands behind it, so it never cuts the face in
    // two.
    EXPECT_EQ(layout.Caret(2), layout.Caret(3));
    EXPECT_FLOAT_EQ(layout.Caret(4).x - layout.Caret(3).x, 40);
    EXPECT_EQ(layout.Covered(units[3]).Size(), Vec2());
    EXPECT_EQ(layout.Covered(units[3]).Min(), units[3].pen);

    EXPECT_EQ(layout.Lines()[1].first, 6);
    EXPECT_EQ(layout.Caret(6).x, 0);
    // Caret 5 is before the line break and still on the first line, caret 6 begins the second.
    // They are 40 * 1.5 = 60 apart, and y grows upwards.
    EXPECT_FLOAT_EQ(layout.Caret(5).y - layout.Caret(6).y, 60);
    EXPECT_GT(layout.Caret(7).x, layout.Caret(6).x);

    // An empty text still has a caret and the height of a line, which an empty input field needs.
    TextLayout empty("", {.size = 40});
    EXPECT_EQ(empty.Caret(0).x, 0);
    EXPECT_GT(empty.Preferred().y, 40);
}

TEST_F(TextLayoutTest, StandsWhereItsBoxWantsIt) {
    TextStyle style{.size = 30};
    Vec2 text = TextLayout("Start", style).Preferred();
    Vec2 box{400, 100};
    for (TextAcross across : {TextAcross::Left, TextAcross::Centre, TextAcross::Right}) {
        for (TextDown down : {TextDown::Top, TextDown::Middle, TextDown::Bottom}) {
            // The blank at the end is laid out but must not count for the alignment: the free room
            // is worked out from "Start" without it.
            TextLayout layout("Start ", style, {.align = across, .down = down}, box);
            Vec2 free = box - text;
            // Relies on the enum values running 0, 1, 2: Left leaves none of the free room before
            // the text, Centre half of it and Right all of it. The line for y does the same from
            // the top edge at 100 downwards.
            EXPECT_FLOAT_EQ(layout.Caret(0).x, free.x * static_cast<int>(across) / 2);
            EXPECT_NEAR(layout.Caret(0).y, 100 - free.y * static_cast<int>(down) / 2, 0.001f);
        }
    }
}

TEST_F(TextLayoutTest, TakesTheLargestSizeThatFits) {
    TextStyle style;
    TextFlow flow{.smallest = 20, .largest = 60};
    EXPECT_EQ(TextLayout("Ok", style, flow, {400, 100}).LetterSize(), 60);
    // Even the smallest size is too large here; the layout stays at 20 and runs over rather than
    // shrinking further.
    EXPECT_EQ(TextLayout("Much too long for this", style, flow, {50, 50}).LetterSize(), 20);

    const char* text = "Spielgeschwindigkeit ändern";
    float size = TextLayout(text, style, flow, {400, 150}).LetterSize();
    // The size must lie strictly between the limits, or the test would pass without any search
    // having taken place.
    ASSERT_GT(size, 20);
    ASSERT_LT(size, 60);
    auto fits = [&](float tried) {
        TextLayout layout(text, {.size = tried}, {}, {400, 150});
        // The break has to fall at the blank and not within "keit", and the lines have to fit the
        // height. The same is then asked for one size more, so the result is less than 1 below the
        // true limit.
        return ShownText(layout).ends_with("keit |ändern") && layout.Preferred().y <= 150;
    };
    EXPECT_TRUE(fits(size));
    EXPECT_FALSE(fits(size + 1));
}

TEST_F(TextLayoutTest, EndsInAnEllipsisWhereItIsCutOff) {
    TextStyle style{.size = 20};
    auto widthOf = [&](const char* text) { return TextLayout(text, style).Preferred().x + 1; };
    TextFlow oneLine{.overflow = TextOverflow::Ellipsis, .wrap = false};
    TextFlow wrapped{.overflow = TextOverflow::Ellipsis};
    struct {
        const char* text;
        TextFlow flow;
        Vec2 box;
        const char* shown;
    } cases[] = {
        {"Korbinian", oneLine, {widthOf("Korbinian"), 10}, "Korbinian"},
        {"Korbinian", oneLine, {widthOf("Korb…"), 10}, "Korb…"},
        {"Ada Lovelace", oneLine, {widthOf("Ada …"), 10}, "Ada…"},
        {"Korbinian", oneLine, {1, 10}, "…"},
        {"aaaa aaaa aaaa", wrapped, {widthOf("aaaa…"), 60}, "aaaa |aaaa…"},
        {"one two\nthree", wrapped, {500, 30}, "one two…"},
    };
    for (const auto& each : cases) {
        EXPECT_EQ(ShownText({each.text, style, each.flow, each.box}), each.shown);
    }
}

TEST_F(TextLayoutTest, RevealsCharactersWithoutCountingMarkup) {
    TextLayout layout("a <color=#ff0000>b</color>c", {});
    // The letters a, b, c and the blank count, the tags do not.
    EXPECT_EQ(layout.Characters(), 4);
    layout.Reveal(3);
    EXPECT_EQ(layout.Units()[layout.RevealedUnits() - 1].letter->letter, U'b');
    // More than there are is no error: everything is revealed, units of tags included.
    layout.Reveal(100);
    EXPECT_EQ(layout.RevealedUnits(), static_cast<int>(layout.Units().size()));
}

}  // namespace engine
