/*
 * Lays named areas on a canvas, or boxes into the world, and asks which object a place on the
 * screen belongs to. At gives the found object's name, or "" for none, so that expectations
 * compare plain text. Within a test the same objects are changed step by step and asked again, so
 * an expectation rests on the changes above it. Other checks go the opposite way, from an element
 * to its place or to what hinders a press on it.
 */
#include "engine/input/HitTest.h"

#include <gtest/gtest.h>

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/ClipArea.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "engine/input/TouchTarget.h"
#include "tests/engine/input/Hand.h"

namespace engine {

class HitTestTest : public testing::Test, protected Hand {
protected:
    std::string At(Vec2 place) {
        SceneObject* object = ObjectAt(place);
        return object ? object->Name() : "";
    }
};

TEST_F(HitTestTest, FindsWhatIsDrawnInFront) {
    SceneObject& back = Area("back", {0, 0, 300, 300});
    Area("child", {0, 0, 100, 100}, &back);
    SceneObject& front = Area("front", {200, 0, 200, 200});
    EXPECT_EQ(At({50, 50}), "child");
    EXPECT_EQ(At({250, 50}), "front");
    EXPECT_EQ(At({250, 250}), "back");
    EXPECT_EQ(At({500, 500}), "");

    // With its own sorting, back no longer goes by its place in the tree: order 1 brings it before
    // front, which was added later, and -1 puts it behind again.
    Canvas& own = back.Add<Canvas>();
    own.ownSorting = true;
    own.order = 1;
    EXPECT_EQ(At({250, 50}), "back");
    own.order = -1;
    EXPECT_EQ(At({250, 50}), "front");

    front.Get<Image>()->touchable = false;
    EXPECT_EQ(At({250, 50}), "back");
}

TEST_F(HitTestTest, PassesThroughWhatIsHiddenCutOffOrLocked) {
    SceneObject& list = Area("list", {100, 100, 100, 100});
    // The row's -50 counts from the list's 100, so it reaches from x 50 to 250 on the screen. At x
    // 80 it sticks out of the list, and there the clip cuts it off; x 120 is inside both.
    SceneObject& row = Area("row", {-50, 0, 200, 50}, &list);
    EXPECT_EQ(At({80, 120}), "row");
    list.Add<ClipArea>();
    EXPECT_EQ(At({80, 120}), "");
    EXPECT_EQ(At({120, 120}), "row");

    auto& group = list.Add<CanvasGroup>();
    group.touchable = false;
    EXPECT_EQ(At({120, 120}), "");
    row.Add<CanvasGroup>().ignoreParents = true;
    EXPECT_EQ(At({120, 120}), "row");
    group.touchable = true;
    row.SetActive(false);
    EXPECT_EQ(At({120, 120}), "list");
    // At scale 0 the list shrinks into its corner (100, 100), the one place where it might still
    // be found.
    list.SetScale({0, 0, 1});  // a window that begins to open
    EXPECT_EQ(At({100, 100}), "");
}

// The picture of a first screen over all windows: they can be touched, but nobody sees them.
TEST_F(HitTestTest, KnowsWhatKeepsAPersonFromPressing) {
    SceneObject& button = Area("button", {100, 100, 100, 100});
    EXPECT_EQ(WhatHinders(button), "");
    SceneObject& other = Area("other", {160, 160, 20, 20});
    EXPECT_EQ(WhatHinders(button), "");
    // The button's middle is (150, 150). From 160 on the small area missed it; from 140 to 160 it
    // covers it.
    other.Rect()->SetAnchoredPosition({140, 140});
    EXPECT_EQ(WhatHinders(button), other.Path() + " lies over it");
    other.SetActive(false);

    Vec2 screen = Display::Size();
    SceneObject& curtain = Area("curtain", {-1, -1, screen.x + 2, screen.y + 2});
    Image& picture = *curtain.Get<Image>();
    picture.touchable = false;
    EXPECT_EQ(WhatHinders(button), "");  // without a picture there is nothing to see
    picture.picture = "white";
    EXPECT_EQ(WhatHinders(button), curtain.Path() + " lies over it");
    picture.colour.a = 0.6f;  // it only darkens
    EXPECT_EQ(WhatHinders(button), "");
    button.Rect()->SetAnchoredPosition({-300, 0});
    EXPECT_EQ(WhatHinders(button), "it lies outside the screen");
}

TEST_F(HitTestTest, KnowsTurnedAndScaledElements) {
    // The bar turns about its corner, so its point (x, y) lands at (500 - y, 500 + 2x). The place
    // (490, 850) is its point (175, 10), and its middle (100, 10) shows at (490, 700).
    SceneObject& bar = Area("bar", {500, 500, 200, 20});
    bar.SetAngles({0, 0, 90});
    bar.SetScale({2, 1, 1});
    EXPECT_EQ(At({490, 850}), "bar");
    EXPECT_EQ(At({550, 510}), "");
    EXPECT_LT(Distance(PlaceOnScreen(*bar.Rect()), Vec2(490, 700)), 0.01f);
    EXPECT_LT(Distance(PlaceOn(*bar.Rect(), {490, 700}), Vec2(100, 10)), 0.01f);
}

// A box that faces the camera.
class Box : public TouchTarget {
    REFLECTED(TouchTarget)
    Touched Touch(const Ray& ray) const override {
        // The ray's direction is left out, which is enough while the camera looks along z. The
        // distance is then the box's z minus the origin's.
        Vec3 away = ray.origin - Object().WorldPosition();
        bool hit = std::abs(away.x) < 1 && std::abs(away.y) < 1;
        return {hit ? &Object() : nullptr, -away.z};
    }
};
FIELDS(Box)

TEST_F(HitTestTest, ComesToTheNearestTargetOfTheWorldWhenNoCanvasIsInTheWay) {
    auto& camera = world.Create("camera").Add<Camera>();
    for (auto [name, place] :
         {std::pair("far", Vec3(3, 0, 5)), std::pair("near", Vec3(3.5f, 0, 2))}) {
        SceneObject& object = world.Create(name);
        object.SetPosition(place);
        object.Add<Box>();
    }
    // Far reaches from x 2 to 4, near from 2.5 to 4.5: 3.2 meets both and the smaller distance
    // wins, 2.2 meets far alone, 0 neither.
    Vec2 onBoth = camera.ToScreen(Vec3(3.2f, 0));
    EXPECT_EQ(At(onBoth), "near");
    EXPECT_EQ(At(camera.ToScreen(Vec3(2.2f, 0))), "far");
    EXPECT_EQ(At(camera.ToScreen(Vec3())), "");
    EXPECT_EQ(InterfaceAt(onBoth), nullptr);
    Area("window", {0, 0, 1920, 1080});
    EXPECT_EQ(At(onBoth), "window");
    camera.cullingMask = 0;
    // The window has to go as well, or it would be found before the world is asked.
    canvas.SetActive(false);
    EXPECT_EQ(At(onBoth), "");
}

TEST_F(HitTestTest, SeesACanvasThroughItsCamera) {
    auto& camera = world.Create("camera").Add<Camera>();
    camera.Object().SetPosition({100, 0});
    canvas.Get<Canvas>()->camera = &camera;
    canvas.Get<Canvas>()->Fit();
    SceneObject& button = Area("button", {0, 0, 100, 100});
    EXPECT_EQ(At({50, 50}), "button");
    EXPECT_EQ(At({150, 50}), "");
    EXPECT_LT(Distance(PlaceOnScreen(*button.Rect()), Vec2(50, 50)), 0.01f);
}

}  // namespace engine
