/*
 * Checks the quads that painting a text adds to a draw list: their order, colours and offsets, and
 * when letters are made anew for another scale. The second test keeps one painter for many calls,
 * because what it draws depends on what it drew before, so the order of those calls matters.
 */
#include "engine/text/TextPainter.h"

#include "tests/engine/text/GameFonts.h"

namespace engine {

namespace {

class TextPainterTest : public GameFonts {};

Matrix PlaceAt(float x, float scale) {
    return {.x = {scale, 0}, .y = {0, scale}, .origin = {x, 0}};
}

}  // namespace

TEST_F(TextPainterTest, DrawsShadowThenContourThenLetters) {
    Colour dark{0.1f, 0, 0, 1};
    Colour darker{0.05f, 0, 0, 1};
    TextStyle style{.size = 50,
                    .colour = {},
                    .contour = 0.1f,
                    .contourColour = dark,
                    .shadow = {0, -0.1f},
                    .shadowColour = darker};
    TextLayout layout("a <color=#00ff00>b</color>", style);
    DrawList list;
    TextPainter().Paint(list, layout, style, PlaceAt(0, 1), 1, {1, 1, 1, 0.5f});
    std::vector<Colour> colours;
    for (const Quad& quad : list.Quads()) {
        colours.push_back(quad.colours[0]);
    }
    Colour half{1, 1, 1, 0.5f};
    // Two letters in three layers make six quads; the blank makes none. The tint halves the alpha
    // of every layer, and the tag colours the letter but not its contour or shadow.
    EXPECT_EQ(colours, (std::vector<Colour>{darker * half, darker * half, dark * half, dark * half,
                                            half, Colour{0, 1, 0, 0.5f}}));
    const auto& quads = list.Quads();
    EXPECT_EQ(quads[0].image, quads[2].image);
    // The shadow's offset is in parts of the letter size: -0.1 * 50 = -5.
    EXPECT_EQ(quads[0].corners[0], quads[2].corners[0] + Vec2(0, -5));
}

TEST_F(TextPainterTest, MakesSharpLettersOnlyForATextAtRest) {
    TextStyle style{.size = 40};
    TextLayout layout("o", style);
    TextPainter painter;
    auto paint = [&](float x, float scale) {
        DrawList list;
        painter.Paint(list, layout, style, PlaceAt(x, scale), 1);
        return list.Quads()[0];
    };
    auto heightOf = [](const Quad& quad) { return ImageTable::Get(quad.image).pixels; };
    auto isOnPixels = [](const Quad& quad) {
        return quad.corners[0].x == std::round(quad.corners[0].x);
    };

    Quad first = paint(0.4f, 1);
    EXPECT_TRUE(isOnPixels(first));
    // It grows from nothing, a little too far, and ends smaller than it began.
    for (float scale = 0; scale < 1.2f; scale += 0.01f) {
        EXPECT_EQ(paint(0.4f, scale).image, first.image);
    }
    EXPECT_FALSE(isOnPixels(paint(0.4f, 0.8f)));
    // A single paint at a new scale still stretches the old picture. After several at the same
    // place and scale the text is at rest, and its letters are made 40 * 0.8 = 32 pixels high.
    for (int i = 0; i < 4; i++) {
        paint(0.4f, 0.8f);
    }
    Quad last = paint(0.4f, 0.8f);
    EXPECT_EQ(heightOf(last), 32);
    EXPECT_TRUE(isOnPixels(last));
    // So large a scale does not wait for rest: 40 * 5 = 200 pixels at the first paint.
    EXPECT_GE(heightOf(paint(0, 5)), 200);
}

}  // namespace engine
