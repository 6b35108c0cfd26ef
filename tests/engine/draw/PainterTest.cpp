/*
 * Builds scenes from short descriptions, paints them, and checks the resulting list of quads
 * without a screen. The scenes cover the drawing order of cameras, sprites and canvases, the
 * fitting of a canvas to the display, the way from world to screen, and the effect of groups and
 * clip areas on what lies below them. Making scenes, painting and the list itself come from Easel.
 */
#include "engine/draw/Painter.h"

#include <gtest/gtest.h>

#include "engine/base/Format.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/draw/SortingLayers.h"
#include "tests/engine/canvas/Easel.h"

namespace engine {

class PainterTest : public testing::Test, protected Easel {
protected:
    // Pictures tell by their red which one they are. In the order in which they are drawn.
    std::string Order() {
        Paint();
        std::string order;
        for (const Quad& quad : list.Quads()) {
            // The red value is printed as a whole number, so #080000 adds "8" and #0a0000 adds
            // "10".
            order += Format("{0:0}", quad.colours[0].r * 255);
        }
        return order;
    }

    Vec2 Corner(std::size_t quad) const { return list.Quads()[quad].corners[0]; }
};

TEST_F(PainterTest, DrawsWhatCamerasSeeAndThenTheCanvases) {
    SortingLayers::Add("Front");
    Make(
        "scene:\n"
        "  menu: Canvas order 2\n"
        "    a: Image white, colour #080000\n"
        "    inner: Canvas\n"
        "      b: Image white, colour #090000\n"
        "  board: Canvas camera second, order 1, match 1\n"
        "    c: Image white, colour #040000\n"
        "  first: Camera\n"
        "  second: Camera order 1, cullingMask 2\n"
        "  d: SpriteRenderer white, unit 1, colour #030000, sortingLayer Front\n"
        "  e: SpriteRenderer white, unit 1, colour #020000, order 1\n"
        "  f: SpriteRenderer white, unit 1, colour #010000\n"
        "  g: SpriteRenderer white, unit 1, colour #000000, at 0 0 7\n"
        "  h: SpriteRenderer white, unit 1, colour #050000, order 2, layer 1\n"
        "  screen: Canvas order 1\n"
        "    i: Image white, colour #060000\n"
        "    j: SpriteRenderer white, colour #070000\n"
        "    k: Canvas ownSorting, order 3\n"
        "      l: Image white, colour #0a0000\n");
    // The first camera draws g, which lies farthest back, then f, e and h by their order, and d
    // last for its layer: 0 1 2 5 3. The second sees layer 1 alone, as mask 2 is its bit, and
    // draws its canvas with order 1 before h with order 2: 4 5. Then come the canvases without a
    // camera: 6 7, then 8 9, and 10 last, because its own order 3 counts and not that of the
    // canvas around it.
    EXPECT_EQ(Order(), "0125345678910");
}

TEST_F(PainterTest, ACanvasFitsEveryScreen) {
    struct {
        Vec2 screen;
        float match;
        Vec2 size;
    } cases[] = {
        {{1920, 1080}, 0, {1920, 1080}},
        {{1440, 1080}, 0, {1920, 1440}},
        {{2520, 1080}, 0.7407f, {2348.6f, 1006.5f}},
        {{960, 540}, 0.5f, {1920, 1080}},
    };
    SceneObject& screen = Make("screen: Canvas\n  corner: Image white, size 10, at top-right\n");
    for (auto& [size, match, units] : cases) {
        Display::Set(size);
        screen.Get<Canvas>()->match = match;
        // The canvas takes up the new display and match in a step, so its size is read after it.
        world.Step();
        EXPECT_NEAR(screen.Rect()->Size().x, units.x, 0.3f);
        EXPECT_NEAR(screen.Rect()->Size().y, units.y, 0.1f);
        Vec2 corner = Paint().Quads()[0].corners[2];
        EXPECT_NEAR(corner.x, size.x, 0.01f);
        EXPECT_NEAR(corner.y, size.y, 0.01f);
    }
}

TEST_F(PainterTest, ACameraLooksAtItsPlace) {
    Make(
        "scene:\n"
        "  camera: Camera halfHeight 5, at 2 1\n"
        "  sprite: SpriteRenderer white, unit 1, origin 0 0, at 2 1\n"
        "  board: Canvas camera camera\n"
        "    middle: Image white, size 10\n");
    Paint();
    EXPECT_EQ(Corner(0), (Vec2{960, 540}));
    // Ten units of height fill 1080 pixels, so a unit is 108. The sprite's lower left corner is at
    // the camera's place, the middle of the screen, and its far corner 108 further each way.
    EXPECT_EQ(list.Quads()[0].corners[2], (Vec2{1068, 648}));
    EXPECT_NEAR(Corner(1).x, 955, 0.01f)
        << "the canvas lies in front of its camera, as large as the screen";
    EXPECT_NEAR(list.Quads()[1].corners[2].y, 545, 0.01f);
    EXPECT_EQ(Camera::Main()->ToWorld({1068, 540}), Vec3(3, 1, 0));
    // This camera has no perspective: depth 4 changes nothing about the place on the screen.
    EXPECT_EQ(Camera::Main()->ToScreen({3, 1, 4}), (Vec2{1068, 540}));
}

TEST_F(PainterTest, GroupsFadeAndAreasCutOffWhatLiesBelow) {
    SceneObject& screen = Make(
        "screen: Canvas\n"
        "  window: size 200, at bottom-left\n"
        "    + CanvasGroup alpha 0.5\n"
        "    + ClipArea\n"
        "    half: Image white\n"
        "      + CanvasGroup alpha 0.5\n"
        "    outside: Image white, at left -200 0\n"
        "    whole: Image white\n"
        "      + CanvasGroup alpha 1, ignoreParents\n"
        "  after: Image white\n");
    Paint();
    // The rectangle outside lies wholly beyond the clip area and adds no quad at all, which leaves
    // half, whole and after.
    ASSERT_EQ(list.Quads().size(), 3);
    // Nested groups multiply, 0.5 * 0.5, while ignoreParents starts afresh at 1.
    EXPECT_EQ(list.Quads()[0].colours[0].a, 0.25f);
    EXPECT_EQ(list.Quads()[1].colours[0].a, 1);
    ASSERT_EQ(list.Batches().size(), 2);
    EXPECT_EQ(list.Batches()[0].clip, (Rect{0, 0, 200, 200}));
    EXPECT_FALSE(list.Batches()[1].clipped);

    screen.Child("window")->Get<CanvasGroup>()->alpha = 0;
    // Half disappears with its window, but whole ignores that group and stays, as does the one
    // after.
    EXPECT_EQ(Paint().Quads().size(), 2);
}

}  // namespace engine
