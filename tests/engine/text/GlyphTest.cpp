#include "engine/text/Glyph.h"

#include "tests/engine/text/GameFonts.h"

namespace engine {

namespace {

class GlyphTest : public GameFonts {};

GlyphPixels DrawUsual(char32_t letter, float pixels, float outline) {
    return DrawGlyph({.kind = ImageSource::Kind::Glyph,
                      .file = Font::Find("").File(),
                      .letter = letter,
                      .pixels = pixels,
                      .outline = outline});
}

}  // namespace

TEST_F(GlyphTest, LeavesOnePixelOfMarginInTheBoxThatWasAgreed) {
    for (char32_t letter : {U'g', U'Й', U'.', U'W'}) {
        for (float pixels : {9.f, 36.f, 61.7f}) {
            for (float outline : {0.f, 0.6f, pixels / 10}) {
                GlyphPixels image = DrawUsual(letter, pixels, outline);
                GlyphBox box = image.box;
                EXPECT_EQ(box, PlaceGlyph(Font::Find("").Get(letter).ink, pixels, outline));
                ASSERT_EQ(image.coverage.size(), box.width * box.height);
                // The darkest pixel of the margin, and of those beside it.
                std::array<int, 2> darkest{};
                for (int i = 0; i < box.width * box.height; i++) {
                    int x = i % box.width;
                    int y = i / box.width;
                    int toEdge = std::min({x, y, box.width - 1 - x, box.height - 1 - y});
                    if (toEdge < 2) {
                        darkest[toEdge] = std::max<int>(darkest[toEdge], image.coverage[i]);
                    }
                }
                EXPECT_LT(darkest[0], 10);
                EXPECT_GT(darkest[1], 10);
            }
        }
    }
}

TEST_F(GlyphTest, ReachesOutByTheContourOnEverySide) {
    // The stem of an l, cut across in the middle.
    auto widthOfStem = [](float outline) {
        GlyphPixels image = DrawUsual('l', 100, outline);
        int sum = 0;
        for (int x = 0; x < image.box.width; x++) {
            sum += image.coverage[image.box.height / 2 * image.box.width + x];
        }
        return sum / 255.f;
    };
    EXPECT_NEAR(widthOfStem(10), widthOfStem(0) + 20, 0.2f);
    EXPECT_NEAR(widthOfStem(1.5f), widthOfStem(0) + 3, 0.2f);
}

TEST_F(GlyphTest, HasNothingToShowForBlanksAndBrokenFiles) {
    EXPECT_EQ(DrawUsual(' ', 36, 4).box, GlyphBox());
    EXPECT_EQ(DrawGlyph({.file = "nowhere.ttf", .letter = 'a', .pixels = 36}).box, GlyphBox());
}

}  // namespace engine
