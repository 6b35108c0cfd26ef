#include "engine/text/Font.h"

#include "engine/base/Files.h"
#include "tests/TemporaryFolder.h"
#include "tests/engine/text/GameFonts.h"

namespace engine {

class FontTest : public GameFonts {};

TEST_F(FontTest, HelpsOutWithLettersOfAnotherFont) {
    const Font& usual = Font::Find("");
    EXPECT_EQ(&usual, &Font::Find("Comfortaa"));
    EXPECT_EQ(usual.Get(U'я').font, &usual);
    EXPECT_EQ(usual.Get(U'熊').font, &Font::Find("MicroHei"));
    EXPECT_TRUE(usual.Has(U'熊'));
    EXPECT_FALSE(usual.Has(U'\U0001F43C'));
    EXPECT_EQ(usual.Get(U'\U0001F43C').font, &usual);
}

TEST_F(FontTest, IsReplacedWhenItIsMissing) {
    TemporaryFolder folder;
    Files::Write(folder / "fonts.txt", "Lost: file nowhere.ttf\nBroken: file fonts.txt\n");
    EXPECT_TRUE(Font::AddList(folder / "fonts.txt"));
    EXPECT_EQ(&Font::Find("Lost"), &Font::Find(""));
    EXPECT_EQ(&Font::Find("Broken"), &Font::Find(""));
}

TEST_F(FontTest, MovesPairsOfLettersTogether) {
    const Font& font = Font::Find("");
    auto between = [&](char32_t left, char32_t right) {
        return Font::Kerning(font.Get(left), font.Get(right));
    };
    EXPECT_FLOAT_EQ(between('T', 'o'), -0.15f);
    EXPECT_FLOAT_EQ(between(U'Г', U'о'), -0.21f);
    EXPECT_FLOAT_EQ(between('r', '.'), -0.13f);
    EXPECT_EQ(between('1', '2'), 0);
    EXPECT_EQ(between('T', U'熊'), 0);
}

}  // namespace engine
