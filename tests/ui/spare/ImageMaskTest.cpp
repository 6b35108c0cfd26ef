/*
 * Builds canvases from scene text and checks masks that are opened by a tween or that follow an
 * object. The scale tween writes to a UIImageMaskController, whose values go on to the image's
 * material, while the circle and rectangle masks move the hole of a CutOutImage. In both cases the
 * world has to step before the effect can be read.
 */
#include <gmock/gmock.h>

#include "tests/engine/canvas/Easel.h"
#include "ui/spare/DOImageMaskTween.h"
#include "ui/toolkit/CutOutImage.h"

namespace ui {

using engine::SceneObject;
using engine::Vec2;

class ImageMaskTest : public testing::Test, protected engine::Easel {};

TEST_F(ImageMaskTest, OpensEquallyFarOnEveryScreen) {
    // On a screen of half the reference size lengths are halved and the slice loses its fraction:
    // 5 3 becomes 2.5 1.5 and then 2 1.
    engine::Display::Set(engine::Display::ReferenceSize / 2);
    SceneObject& canvas = Make(
        "canvas: Canvas\n"
        "  cover: Image white\n"
        "    + UIImageMaskController cover, slice 5 3\n"
        "    + DOImageMaskScaleTween mask cover, autoPlay, duration 0.1\n"
        "      startScale 2 2, endScale 4 6, onUpdate cover.ApplyParams\n"
        "    + DOImageMaskOpacityTween mask cover, duration 0.1, startOpacity 1, endOpacity 0\n");
    auto& mask = *canvas.Child("cover")->Get<UIImageMaskController>();
    auto& material = canvas.Child("cover")->Get<engine::Image>()->material;
    world.Step();
    EXPECT_EQ(mask.slice, Vec2(2, 1));
    EXPECT_EQ(mask.scale, Vec2(1, 1));
    // Seven steps in all outlast the 0.1 seconds, so the scale stands at its end: 4 6, halved to 2
    // 3.
    world.Steps(6);
    EXPECT_EQ(mask.scale, Vec2(2, 3));
    EXPECT_EQ(material.Number("_MaskScaleY"), 3);
}

TEST_F(ImageMaskTest, LeavesOneThingInTheLightWhereverItGoes) {
    for (const char* mask : {"FUECircleMask outImage dark, circleRect gift",
                             "FUERectangleMask outImage dark, rectangleRect gift"}) {
        SceneObject& canvas = Make(
            "canvas: Canvas\n"
            "  gift: at middle 0 0, size 100\n"
            "  dark: CutOutImage white, fill\n"
            "    + UIImageMaskController mask dark\n"
            "    + " +
            std::string(mask) + "\n");
        const auto& dark = *canvas.Child("dark")->Get<CutOutImage>();
        for (Vec2 place : {Vec2(0, 0), Vec2(300, 200)}) {
            // The gift hangs in the middle of the canvas that the dark image fills, so one pair of
            // numbers serves both as its position and as the place to hit.
            canvas.Child("gift")->SetPosition(place);
            world.Step();
            EXPECT_FALSE(dark.IsHit(place));
            // 80 is more than the gift's half width of 50 and its half diagonal of about 71, so
            // the place is outside a round hole as well as a square one.
            EXPECT_TRUE(dark.IsHit(place + Vec2(80, 0)));
        }
    }
}

}  // namespace ui
