/*
 * Paints single images on a canvas and checks the quads that come out. Show makes the scene and
 * paints it into the draw list of Easel; At and Covers then look up one place in that list. The
 * tables run over sizes, flips, tiles and fillings, and the last test sends the quads through a
 * reshaper of its own.
 */
#include "engine/canvas/Image.h"

#include <gtest/gtest.h>

#include "engine/base/Format.h"
#include "engine/canvas/Reshaper.h"
#include "tests/engine/canvas/Easel.h"

namespace engine {

class ImageTest : public testing::Test, protected Easel {
protected:
    // An image whose lower left corner is that of the screen.
    void Show(const std::string& image) {
        Make("screen: Canvas\n  image: Image " + image + ", at bottom-left\n");
        Paint();
    }

    // Which part of the picture lies at a place, in hundredths; "" where there is nothing.
    std::string At(float x, float y) const {
        std::string found;
        // A place covered twice yields both pairs of numbers and so fails the comparison.
        for (const Quad& quad : list.Quads()) {
            Vec2 across = quad.corners[1] - quad.corners[0];
            Vec2 upright = quad.corners[3] - quad.corners[0];
            Vec2 way = Vec2{x, y} - quad.corners[0];
            // The place is projected onto the two sides that start at corner 0: 50 along a side of
            // 200 gives 50 * 200 / 40000 = 0.25. This needs right angles between them. As 1 is
            // left out, an edge shared by two quads counts once.
            Vec2 part{Dot(way, across) / Dot(across, across),
                      Dot(way, upright) / Dot(upright, upright)};
            if (part.x >= 0 && part.x < 1 && part.y >= 0 && part.y < 1) {
                Vec2 texture = Mix(quad.texture[0], quad.texture[2], 0) +
                               (quad.texture[1] - quad.texture[0]) * part.x +
                               (quad.texture[3] - quad.texture[0]) * part.y;
                found += Format("{0:0} {1:0}", texture.x * 100, texture.y * 100);
            }
        }
        return found;
    }

    // Whether anything covers a place, in parts of a square of 100.
    bool Covers(Vec2 place) const {
        for (const Quad& quad : list.Quads()) {
            bool inside = true;
            for (int i = 0; i < 4; i++) {
                Vec2 side = quad.corners[(i + 1) % 4] - quad.corners[i];
                Vec2 way = place - quad.corners[i];
                // The cross product isn't negative where the place lies to the left of a side, so
                // the corners have to go counter-clockwise. A side of no length gives 0 and rules
                // nothing out, which lets a quad with two equal corners pass as a triangle.
                inside = inside && side.x * way.y - side.y * way.x >= 0;
            }
            if (inside) {
                return true;
            }
        }
        return false;
    }
};

// card: 192 units wide and high, with corners of 60. button-green: 320 x 144, 88 and 72 across, 68
// and 60 upright. bar-fill: 256 x 64, 32 at both ends.
TEST_F(ImageTest, KeepsTheCornersOfItsPicture) {
    // Places are pixels from the lower left. In the card of 600 x 400, 30 from the left is inside
    // the corner and stays 30 of 192, or 16 hundredths; 370 is 30 from the top, or 84. At half
    // scale the bar's 16 stand for 32 of 256, which is 12.5 and rounds to 13.
    struct {
        std::string image;
        Vec2 place;
        std::string texture;
    } cases[] = {
        {"coin, size 512", {128, 384}, "25 75"},
        {"coin, size 512, flipX", {128, 384}, "75 75"},
        {"card, size 600 400", {30, 370}, "16 84"},
        {"card, size 600 400, flipX", {30, 370}, "84 84"},
        {"card, size 600 400", {300, 200}, "50 50"},
        {"card, size 60 400", {15, 15}, "16 16"},          // half the room its corners need
        {"button-green, size 600 72", {44, 36}, "28 50"},  // shrunk as a whole
        {"bar-fill, size 600 32", {16, 16}, "13 50"},      // its ends stay round
        {"card, size 276 192, tiled", {60 + 72 + 36, 96}, "50 50"},
        {"coin, size 200 100, keepShape", {20, 50}, ""},
        {"coin, size 200 100, keepShape", {100, 50}, "50 50"},
    };
    for (auto& [image, place, texture] : cases) {
        Show(image);
        EXPECT_EQ(At(place.x, place.y), texture) << image;
        // Otherwise the next image would lie over this one and both would be found.
        world.ActiveScene().Children().back()->DestroyNow();
    }
}

TEST_F(ImageTest, ShowsOnlyWhatIsFilled) {
    // Radial90 with 0.4 covers 36 of 90 degrees from the upright side: 10, 50 lies 11 degrees off
    // it, 50, 50 lies 45.
    struct {
        std::string image;
        Vec2 shown;
        Vec2 cut;
    } cases[] = {
        {"filled 0.3", {25, 50}, {35, 50}},
        {"filled 0.3, fillFrom Right", {75, 50}, {65, 50}},
        {"filled 0.3, fillMethod Vertical", {50, 25}, {50, 35}},
        {"filled 0.3, fillMethod Vertical, fillFrom Top", {50, 75}, {50, 65}},
        {"filled 0.4, fillMethod Radial90", {10, 50}, {50, 50}},
        {"filled 0.4, fillMethod Radial90, clockwise no", {50, 10}, {50, 50}},
        {"filled 0.4, fillMethod Radial90, fillFrom TopRight", {90, 50}, {50, 50}},
        {"filled 0.4, fillMethod Radial180", {10, 20}, {60, 80}},
        {"filled 0.4, fillMethod Radial180, fillFrom Left", {20, 90}, {80, 40}},
        {"filled 0.2, fillMethod Radial360", {60, 90}, {60, 10}},
        {"filled 0.7, fillMethod Radial360", {20, 30}, {40, 90}},
        {"filled 0.7, fillMethod Radial360, clockwise no", {80, 30}, {60, 90}},
        {"filled 0.2, fillMethod Radial360, fillFrom Left", {10, 60}, {10, 40}},
    };
    for (auto& [image, shown, cut] : cases) {
        // Twice as wide as high: the fan is stretched with it.
        Show("card, size 200 100, " + image);
        EXPECT_TRUE(Covers(shown * Vec2{2, 1})) << image;
        EXPECT_FALSE(Covers(cut * Vec2{2, 1})) << image;
        world.ActiveScene().Children().back()->DestroyNow();
    }
}

// The corners of a picture as a fan of another colour.
class TestReshaper : public Reshaper {
    REFLECTED(Reshaper)
    void Reshape(std::vector<Quad>& quads) const override {
        quads.resize(1);
        quads[0].colours[0] = {0, 0, 1, 1};
    }
};
FIELDS(TestReshaper)

TEST_F(ImageTest, IsReshapedInItsOwnUnitsAndFadesAllTheSame) {
    Make(
        "screen: Canvas\n"
        "  + CanvasGroup alpha 0.5\n"
        "  image: Image card, size 200, colour #ff0000, material grey\n"
        "    + TestReshaper\n");
    Paint();
    ASSERT_EQ(list.Quads().size(), 1);
    // The reshaper's blue isn't tinted by the image's red, yet the group's alpha halves it.
    EXPECT_EQ(list.Quads()[0].colours[0], (Colour{0, 0, 1, 0.5f}));
    EXPECT_EQ(list.Quads()[0].colours[1], (Colour{1, 0, 0, 0.5f}));
    // This is 100 to the left of and below the middle at 960, 540.
    EXPECT_EQ(list.Quads()[0].corners[0], (Vec2{860, 440}));
    EXPECT_EQ(list.Batches()[0].material->effect, "grey");
}

}  // namespace engine
