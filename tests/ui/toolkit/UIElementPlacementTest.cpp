/*
 * Checks that a placement gives out its positions by index, counted from zero, and switches on
 * just the one that was asked for. The scene is made from text with two positions that are off.
 */
#include "ui/toolkit/UIElementPlacement.h"

#include <gmock/gmock.h>

#include "tests/engine/canvas/Easel.h"

namespace ui {

using engine::SceneObject;

class UIElementPlacementTest : public testing::Test, protected engine::Easel {};

TEST_F(UIElementPlacementTest, GivesPlacesByTheirNumber) {
    SceneObject& scene = Make(
        "scene:\n"
        "  + UIElementPlacement positions one two\n"
        "  one: size 10, off\n"
        "  two: size 10, off\n");
    auto& places = *scene.Get<UIElementPlacement>();
    EXPECT_EQ(&places.GetPosition(1).Object(), scene.Child("two"));
    EXPECT_TRUE(scene.Child("two")->IsOn());
    for (int none : {-1, 2}) {
        // An index outside the list still gives a usable reference, but to an object that is not
        // part of the scene.
        EXPECT_FALSE(places.GetPosition(none).Object().IsBelow(&scene));
    }
    EXPECT_FALSE(scene.Child("one")->IsOn());
}

}  // namespace ui
