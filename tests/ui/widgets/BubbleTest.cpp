/*
 * Checks where speech bubbles stand, how they are reused and which are seen when several want to
 * be. UIBubbles lends bubbles made from templates, and each follows a speaker in the world, seen
 * by a camera, onto the canvas. The tests move speakers or screens, let the world step and compare
 * corners in pixels. Positions are read after two steps, not right after a change.
 */
#include <gmock/gmock.h>

#include "engine/draw/Camera.h"
#include "story/dialogue/UIDialogueBubble.h"
#include "tests/engine/canvas/Easel.h"
#include "ui/widgets/UIBubbles.h"

namespace ui {

using engine::Camera;
using engine::SceneObject;
using engine::Vec2;
using engine::Vec3;
using story::UIDialogueBubble;
using Side = UIBubble::ShowSide;

class BubbleTest : public testing::Test, protected engine::Easel {
protected:
    // The camera sees 10 units of the world from top to bottom.
    BubbleTest() { world.Create("camera").Add<Camera>(); }

    SceneObject& screen = Make(
        "screen: Canvas\n"
        "  borders: fill 100\n"
        "  + UIBubbles parent screen, dialogueBubble bubble, iconsBubble icons, bubbleSpots spots\n"
        "  bubble: DialogueBubble, bordersRectTransform borders\n"
        "  icons: size 10, off\n"
        "    + UIBubble\n"
        "  spots: SpeakerSpots\n");
    // The screen must exist first, as these members are initialised in the order they are
    // declared.
    UIBubbles& bubbles = *screen.Get<UIBubbles>();
    SceneObject& duck = world.Create("duck");
};

TEST_F(BubbleTest, StaysOverItsSpeakerOnEveryScreen) {
    auto& bubble = bubbles.ShowBubble<UIDialogueBubble>({&duck, {0, 1}}, "Quack", Side::Right);
    for (Vec2 size : {Vec2(1440, 1080), Vec2(1920, 1080), Vec2(2520, 1080)}) {
        engine::Display::Set(size);
        duck.SetPosition({2, 1});
        world.Steps(2);
        Vec2 place = bubble.Object().WorldPosition().Flat();
        // A height of 1080 for 10 units makes 108 pixels a unit. The duck at (2, 1) with an offset
        // of (0, 1) speaks from (2, 2), 216 right of and above the middle at each of these widths.
        EXPECT_LT(Distance(place, size / 2 + Vec2(2, 2) * 108), 0.1f);
        EXPECT_TRUE(bubble.bubbleSpots->Spots->IsActive());
    }
    // Just below the upper edge it can still be read.
    auto top = [&bubble] {
        // Corner 2 is the upper right. The difference is positive when the paper sticks out above
        // the borders.
        return bubble.elementRectTransform->WorldCorners()[2].y -
               bubble.bordersRectTransform->WorldCorners()[2].y;
    };
    // The view ends 5 units above its middle. Here the offset brings the mouth to 4.9, still
    // inside, so the paper is pushed down to fit.
    duck.SetPosition({0, 3.9f});
    world.Steps(2);
    EXPECT_LT(top(), 0.1f);
    duck.SetPosition({0, 4.1f});  // its mouth is beyond it: nothing of its words is left there
    world.Steps(2);
    EXPECT_LT(bubble.elementRectTransform->WorldCorners()[2].y, 0);
    // The main character's stays on the screen; so far away, the dots would lie.
    bubble.Show({&duck, {0, 1}, true}, "Quack", Side::Right);
    // Both ways lie far outside the view, so the paper is held in a corner of the borders: corner
    // 0 is the lower left.
    for (auto [way, corner] : {std::pair(-50.f, 0), {50.f, 2}}) {  // lower left, upper right
        duck.SetPosition({way, way});
        world.Steps(2);
        Vec3 paper = bubble.elementRectTransform->WorldCorners()[corner];
        EXPECT_LT(Distance(paper, bubble.bordersRectTransform->WorldCorners()[corner]), 0.1f);
        EXPECT_FALSE(bubble.bubbleSpots->Spots->IsActive());
    }
}

TEST_F(BubbleTest, CanBeReadWhereverItsSpeakerIsSeen) {
    duck.SetPosition({-8, 0});  // just inside the left border; the words begin far beyond it
    auto& bubble = bubbles.ShowBubble<UIDialogueBubble>({&duck, {0, 1}}, "Quack", Side::Left);
    world.Steps(2);
    // The left edge of the paper is held at the border, with a tenth of a pixel for rounding.
    EXPECT_GE(bubble.elementRectTransform->WorldCorners()[0].x,
              bubble.bordersRectTransform->WorldCorners()[0].x - 0.1f);
}

TEST_F(BubbleTest, FreeOnesAreUsedAgain) {
    BubbleSpeaker speaker{&duck, {0, 1}};
    auto& first = bubbles.ShowBubble<UIDialogueBubble>(speaker, "One", Side::Left);
    // The first one is still in use, so another has to be made.
    auto& second = bubbles.ShowBubble<UIDialogueBubble>(speaker, "Two", Side::Right);
    EXPECT_NE(&first, &second);
    // The duck stands at the origin. The left side shifts the bubble by its offset to the left,
    // and the speaker's own offset lifts it by 1.
    EXPECT_EQ(first.GetMapPosition(), Vec3(-first.leftSideOffset, 1));
    first.HideImmediate();
    // The spots are an object apart from the bubble and have to be hidden with it.
    EXPECT_FALSE(first.bubbleSpots->Object().IsOn());
    EXPECT_EQ(&bubbles.ShowBubble<UIDialogueBubble>(speaker, "Three", Side::Right), &first);
    // The reused bubble spoke to the left before; the parts of that side must not stay on.
    EXPECT_TRUE(first.rightGameObject->IsOn());
    EXPECT_FALSE(first.leftGameObject->IsOn());
    // A speaker without an object is refused.
    EXPECT_THROW(bubbles.ShowBubble<UIDialogueBubble>({}, "Who?", Side::Right), engine::GoneError);
}

TEST_F(BubbleTest, TwoAreReadAtOnceAndWhoWasAskedGoesFirst) {
    // Gives each bubble a speaker of its own, with the place in world units.
    auto say = [&](Vec2 place) {
        SceneObject& speaker = world.Create("speaker");
        speaker.SetPosition({place.x, place.y});
        return &bubbles.ShowBubble<UIDialogueBubble>({&speaker, {0, 1}}, "Quack", Side::Right);
    };
    auto isHeard = [](const UIBubble* bubble) { return bubble->Object().IsActive(); };
    UIBubble* first = say({-6, -3});
    UIBubble* second = say({-6, 2});
    UIBubble* third = say({3, -3});
    world.Steps(2);
    EXPECT_TRUE(isHeard(first) && isHeard(second));
    // The two that were asked for first are seen, and the third has to wait.
    EXPECT_FALSE(isHeard(third));
    UIBubble* answer = say({3, -3});
    // Stands where the third does, but moves to the head of the order. There is room for two, so
    // the first keeps its place and the second gives way.
    answer->GoFirst();
    world.Steps(2);
    EXPECT_TRUE(isHeard(answer) && isHeard(first));
    EXPECT_FALSE(isHeard(second));
}

}  // namespace ui
