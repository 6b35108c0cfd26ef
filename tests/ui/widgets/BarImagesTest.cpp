/*
 * Checks how bars are cut into pieces, by their pictures or by their colours. Each case describes
 * a bar as text, paints it and turns the quads into a string of ends, picture width and shades.
 */
#include <gmock/gmock.h>

#include "engine/base/Format.h"
#include "engine/canvas/Canvas.h"
#include "tests/engine/canvas/Easel.h"

namespace ui {

using engine::Quad;

// Each piece from left to right: its ends, its picture's size or its colours.
class BarImagesTest : public testing::Test, protected engine::Easel {
protected:
    std::string Pieces(const std::string& bar) {
        // The bar starts at the corner of the canvas and is 1000 wide, so a share of 0.3 reads as
        // 300.
        Make("canvas: Canvas\n  bar: at bottom-left 0 0, size 1000 10\n    + " + bar);
        std::string text;
        for (const Quad& quad : Paint().Quads()) {
            // Corners 0 and 2 are opposite ones, so they give both ends and both shades. Red alone
            // will do, as the colours used are greys.
            auto shade = [&](int i) { return quad.colours[i].r * 100; };
            text += engine::Format("{0:0}-{1:0}: {2:0} {3:0}..{4:0}, ", quad.corners[0].x,
                                   quad.corners[2].x, engine::ImageTable::Get(quad.image).size.x,
                                   shade(0), shade(2));
        }
        return text;
    }
};

TEST_F(BarImagesTest, EachStretchHasItsPicture) {
    // A fill amount is where a stretch ends, not how long it is: 0.3 and then 0.6 give 0-300 and
    // 300-600. The rest up to 1000 has the width 128 again, not the 256 of the coin.
    EXPECT_EQ(Pieces("ComplexImage picture ui/coin\n"
                     "      sprites\n"
                     "        - sprite ui/coin, fillAmount 0.3\n"
                     "        - sprite bar-small-fill, fillAmount 0.6\n"),
              "0-300: 256 100..100, 300-600: 128 100..100, 600-1000: 128 100..100, ");
}

TEST_F(BarImagesTest, ColoursChangeAlongABar) {
    // When blending, the shade runs between the keys; when fixed, a stretch has the colour of the
    // key at its end. The last key is 128 / 255, which is 50 in hundredths.
    for (auto [mode, pieces] : {std::pair("Blend", "0-500: 1 0..100, 500-1000: 1 100..50, "),
                                {"Fixed", "0-500: 1 100..100, 500-1000: 1 50..50, "}}) {
        EXPECT_EQ(Pieces("GradientImage picture white\n"
                         "      gradient\n"
                         "        mode " +
                         std::string(mode) +
                         "\n"
                         "        colours\n"
                         "          - time 0, colour #000000\n"
                         "          - time 0.5, colour #ffffff\n"
                         "          - time 1, colour #808080\n"),
                  pieces);
        // Must go at once, or the next paint would contain the quads of both bars.
        world.Top().Find<engine::Canvas>()->Object().DestroyNow();
    }
}

}  // namespace ui
