/*
 * Builds a camera, a screen rectangle, a border rectangle and a bubble by hand, and checks where
 * UIMapAttachedElement puts the bubble for a target in the world. The numbers follow the path from
 * world units to pixels to the screen's own units.
 */
#include "mainscreen/UIMapAttachedElement.h"

#include <gtest/gtest.h>

#include "engine/draw/Display.h"
#include "engine/scene/World.h"

namespace mainscreen {

TEST(UIMapAttachedElement, StaysWithItsTargetButInsideTheBorders) {
    engine::World world;
    engine::Display::Set({1920, 1080});
    // Half of the 1080 pixels of height, so one world unit covers one pixel.
    world.Create("eye").Add<engine::Camera>().halfHeight = 540;
    auto makeRect = [&](const char* name, engine::SceneObject* parent) {
        engine::SceneObject& object = world.Create(name);
        if (parent) {
            object.SetParent(parent, engine::Keep::LocalPlace);
        }
        return &object.Add<engine::RectTransform>();
    };
    engine::RectTransform* screen = makeRect("screen", nullptr);
    screen->SetSize({960, 540});  // half as many units as pixels
    engine::RectTransform* borders = makeRect("borders", &screen->Object());
    borders->Stretch(50, 50, 50, 50);
    engine::RectTransform* element = makeRect("bubble", &screen->Object());
    // Anchored to the lower left corner, so positions count from there.
    element->SetAnchors({0, 0}, {0, 0});
    element->SetSize({100, 40});
    engine::SceneObject& house = world.Create("house");

    auto& bubble = element->Object().Add<UIMapAttachedElement>();
    bubble.parentRectTransform = screen;
    bubble.bordersRectTransform = borders;
    bubble.elementRectTransform = element;
    // The house is at the origin, the middle of the display. With the offset this is pixel (960 +
    // 100, 540 + 60), or (1060, 600), and half of that is (530, 300).
    bubble.SetTarget(&house, {100, 60, 0});
    world.Step();
    EXPECT_EQ(element->AnchoredPosition(), engine::Vec2(530, 300));

    bubble.useBordersRect = true;
    // Unbounded, this would give (-470, -700). The borders begin 50 units inside the screen, so
    // both coordinates stop at 50.
    house.SetPosition({-2000, -2000, 0});
    world.Step();
    EXPECT_EQ(element->AnchoredPosition(), engine::Vec2(50, 50));
}

}  // namespace mainscreen
