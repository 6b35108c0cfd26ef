/*
 * Moves a pointer over areas that carry witnesses and compares what these write down with the
 * expected sentence. The witnesses share one text, so it shows the order of events across objects
 * as well as the events themselves. TakeHeard empties it, which lets a test check one part after
 * another. The cases cover who gets a press, click, drag or hover, and what becomes of it when the
 * receiver disappears halfway.
 */
#include "engine/input/Pointer.h"

#include <gtest/gtest.h>

#include "tests/engine/input/Hand.h"
#include "tests/engine/input/Witness.h"

namespace engine {

class PointerTest : public testing::Test, protected Hand {
protected:
    // The text is static and outlives a test, so leftovers of an earlier one are thrown away
    // first.
    PointerTest() { Witness::TakeHeard(); }
};

TEST_F(PointerTest, ClicksWhereItWasPressedUnlessItDrags) {
    // The door reaches from x 100 to 200. A way of 10 still clicks, one of 40 becomes the list's
    // drag and costs the door its click. Where nobody drags, even a way of 80 clicks as long as it
    // ends on the door; ending at 450 brings the release but no click.
    struct {
        const char* what;
        float fromX, toX;
        const char* heard;
        bool canDrag = true;
    } cases[] = {
        {"in place", 150, 150, "door pressed, door released, door clicked"},
        {"a little off", 150, 160, "door pressed, door released, door clicked"},
        {"a drag", 150, 190, "door pressed, door released, list drag, list dropped"},
        {"nothing to drag", 110, 190, "door pressed, door released, door clicked", false},
        {"away from it", 150, 450, "door pressed, door released", false},
        {"from elsewhere", 450, 150, "", false},
    };
    for (auto& one : cases) {
        SceneObject& list = Area("list", {0, 0, 500, 500});
        SceneObject& door = Area("door", {100, 100, 100, 100}, &list);
        Area("handle", {0, 0, 100, 100}, &door);  // takes nothing by itself
        door.Add<PressWitness>();
        door.Add<ClickWitness>();
        if (one.canDrag) {
            list.Add<DragWitness>();
        }
        Drag({one.fromX, 150}, {one.toX, 150}, 3);
        EXPECT_EQ(Witness::TakeHeard(), one.heard) << one.what;
        // At once, so that the next round finds nothing of this list under the pointer.
        list.DestroyNow();
    }
}

TEST_F(PointerTest, DragsWhoeverWantsItFromTheInnermostOn) {
    SceneObject& outer = Area("outer", {0, 0, 500, 500});
    SceneObject& inner = Area("inner", {0, 0, 400, 400}, &outer);
    DragWitness& inside = inner.Add<DragWitness>();
    DragWitness& outside = outer.Add<DragWitness>();
    Drag({100, 100}, {200, 100});
    inside.wanted = false;
    Drag({100, 100}, {200, 100});
    outside.wanted = false;
    Drag({100, 100}, {200, 100});
    // When both refuse, as in the third drag, it falls back to the innermost one.
    EXPECT_EQ(Witness::TakeHeard(),
              "inner drag, inner dropped, outer drag, outer dropped, inner drag, inner dropped");
    // Outer had just the second drag, a way of 100, of which the first 20 went into beginning it.
    EXPECT_EQ(outside.way, Vec2(80, 0));  // all that came after the beginning
}

TEST_F(PointerTest, EntersAndLeavesAlsoWhileItIsHeldDown) {
    Area("left", {0, 0, 100, 100}).Add<HoverWitness>();
    Area("right", {100, 0, 100, 100}).Add<HoverWitness>();
    Move({50, 50});
    Press({50, 50});
    Move({150, 50});
    Release({150, 50});
    Move({150, 500});
    EXPECT_EQ(Witness::TakeHeard(), "left entered, left left, right entered, right left");
    // A finger that is lifted is nowhere any more, so the area is left without a move.
    Tap({50, 50}, 1);
    EXPECT_EQ(Witness::TakeHeard(), "left entered, left left");
}

TEST_F(PointerTest, TellsNothingMoreToWhatIsDestroyedOrSwitchedOff) {
    for (bool destroyed : {true, false}) {
        SceneObject& list = Area("list", {0, 0, 500, 500});
        SceneObject& door = Area("door", {100, 100, 100, 100}, &list);
        door.Add<PressWitness>();
        door.Add<ClickWitness>();
        door.Add<DragWitness>();
        Press({150, 150});
        Move({190, 150});
        if (destroyed) {
            door.Destroy();
        } else {
            door.SetActive(false);
        }
        Move({195, 150});
        // Back where the press was, so a door still there would hear of a release and perhaps a
        // click. The drag did not release the press earlier, since here the door itself is what
        // drags.
        Release({150, 150});
        EXPECT_EQ(Witness::TakeHeard(), "door pressed, door drag") << destroyed;
        list.DestroyNow();
    }
}

// A press may open something else where the release comes.
class Trapdoor : public Component, public TakesPress {
    REFLECTED(Component)
    void WhenPressed(const Pointer&) override { Object().DestroyNow(); }
};
FIELDS(Trapdoor)

TEST_F(PointerTest, SurvivesAPressThatDestroysItsObject) {
    SceneObject& floor = Area("floor", {0, 0, 500, 500});
    floor.Add<ClickWitness>();
    floor.Add<DragWitness>();
    SceneObject& door = Area("door", {100, 100, 100, 100}, &floor);
    door.Add<Trapdoor>();
    door.Add<ClickWitness>();
    Tap({150, 150});
    // The release falls on the floor, which could take a click, but the press was not the floor's.
    // The second tap finds the door gone and belongs to the floor from the beginning.
    EXPECT_EQ(Witness::TakeHeard(), "");
    Tap({150, 150});
    EXPECT_EQ(Witness::TakeHeard(), "floor clicked");
}

}  // namespace engine
