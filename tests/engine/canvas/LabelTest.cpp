/*
 * Makes labels from scene text and checks their look and layout. The fixture adds the fonts to
 * what Easel provides, as letters have to be measured before lines can be broken.
 */
#include "engine/canvas/Label.h"

#include <gtest/gtest.h>

#include "engine/text/Font.h"
#include "tests/engine/canvas/Easel.h"

namespace engine {

class LabelTest : public testing::Test, protected Easel {
protected:
    LabelTest() { Font::AddList(Content::DefaultRoot() / "shared/fonts.txt"); }

    Label& Show(const std::string& label) {
        return *Make("screen: Canvas\n  label: Label " + label + "\n").Find<Label>();
    }
};

TEST_F(LabelTest, HasTheLettersOfItsStyleButForWhatItSaysItself) {
    Label& plain = Show("Hello");
    EXPECT_EQ(plain.colour, TextStyle::Ink);
    EXPECT_EQ(plain.Look().contour, 0);

    Label& own = Show("Hello, style ribbon, letterSize 20, contour #00ff00");
    EXPECT_EQ(own.Look().size, 20);
    EXPECT_EQ(own.Look().contour, 0.1f);
    EXPECT_EQ(own.Look().shadowColour, (Colour{0, 1, 0, 1}));
    EXPECT_GT(own.colour.g, 0.9f);
    EXPECT_EQ(Show("Hello, style ribbon, colour #ff0000").colour, (Colour{1, 0, 0, 1}));

    // SetLook hands its colour on to the label, and SetStyle replaces that one too.
    TextStyle look = own.Look();
    look.colour = {1, 0, 0, 1};
    own.SetLook(look);
    EXPECT_EQ(own.colour, look.colour);
    own.SetStyle("text");
    EXPECT_EQ(own.colour, TextStyle::Ink);
}

TEST_F(LabelTest, IsLaidOutAnewWhenSomethingChanges) {
    Label& label = Show("Hello, size 400 60");
    float width = label.PreferredSize(Axis::Horizontal);
    // An unchanged address shows that the layout was kept, since another alpha moves no letter.
    const TextLayout::Unit* units = label.Layout().Units().data();
    label.colour.a = 0.5f;
    EXPECT_EQ(label.Layout().Units().data(), units) << "nothing that matters";

    label.text = "Hello Hello";
    EXPECT_GT(label.PreferredSize(Axis::Horizontal), 2 * width);
    // This is one and a half words wide, so the second word goes to the next line until smaller
    // letters let both fit.
    label.Object().Rect()->SetSize({width * 1.5f, 200});
    EXPECT_EQ(label.Layout().Lines().size(), 2);
    label.letterSize = 18;
    EXPECT_EQ(label.Layout().Lines().size(), 1);

    std::size_t all = Paint().Quads().size();
    label.revealed = 3;
    EXPECT_LT(Paint().Quads().size(), all);
    EXPECT_EQ(label.Layout().RevealedUnits(), 3);
}

TEST_F(LabelTest, ShrinksItsLettersToFitIn) {
    Label& label = Show("Hello, size 60 40, letterSize 40, smallest 10");
    // Fitting in lowers the size used for the layout, while the preferred width isn't held to the
    // 60 of the frame.
    EXPECT_LT(label.Layout().LetterSize(), 40);
    EXPECT_GT(label.PreferredSize(Axis::Horizontal), 60) << "but would like them to be large";
}

}  // namespace engine
