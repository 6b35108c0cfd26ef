#include <gmock/gmock.h>

#include "tests/engine/canvas/Easel.h"
#include "ui/anim/UITweenMoveAnimation.h"
#include "ui/spare/UITweenRectAnimation.h"

namespace ui {

using engine::SceneObject;
using engine::Vec2;

class ElementAnimationTest : public testing::Test, protected engine::Easel {
protected:
    // Writes down what the animation of an element calls out.
    template <class Animation>
    Animation& Listen(SceneObject& element) {
        auto& animation = *element.Get<Animation>();
        auto note = [&](engine::Event<>& event, const char* word) {
            event.Add(&animation, [this, word] { said += word; });
        };
        note(animation.onShowStart, "show ");
        note(animation.onShowComplete, "shown ");
        note(animation.onHideStart, "hide ");
        note(animation.onHideComplete, "hidden ");
        return animation;
    }
    static float PlaceOf(const SceneObject& element) {
        return element.Rect()->AnchoredPosition().y;
    }

    std::string said;
};

TEST_F(ElementAnimationTest, SlidesBetweenItsTwoPlaces) {
    SceneObject& bar = Make(
        "bar: at middle 0 -40, size 100\n  + UITweenMoveAnimation toPosition 0 60, duration 0.1");
    auto& slide = Listen<UITweenMoveAnimation>(bar);
    slide.HideElement(UIAnimationMode::Default);
    EXPECT_TRUE(slide.IsAnimationPlaying());
    EXPECT_FALSE(slide.isElementShown);
    world.Steps(3);
    EXPECT_GT(PlaceOf(bar), -40);
    EXPECT_LT(PlaceOf(bar), 60);
    world.Steps(3);
    EXPECT_EQ(PlaceOf(bar), 60);
    EXPECT_FALSE(slide.IsAnimationPlaying());
    EXPECT_EQ(said, "hide hidden ");

    slide.HideElement(UIAnimationMode::Force);
    EXPECT_EQ(PlaceOf(bar), -40);
    world.Steps(6);
    EXPECT_EQ(PlaceOf(bar), 60);
}

TEST_F(ElementAnimationTest, StandsAtItsEndAtOnceWhateverIsUnderWay) {
    SceneObject& bar = Make(
        "bar: at middle 0 -40, size 100\n  + UITweenMoveAnimation toPosition 0 60, duration 0.1");
    auto& slide = Listen<UITweenMoveAnimation>(bar);
    slide.Toggle();
    world.Steps(2);
    slide.Toggle();
    EXPECT_TRUE(slide.isElementShown);
    world.Steps(2);
    slide.ShowElement(UIAnimationMode::Immediate);
    EXPECT_EQ(said, "hide show show hidden shown shown ");
    for (int i = 0; i < 8; ++i) {
        EXPECT_EQ(PlaceOf(bar), -40) << i;
        world.Step();
    }
}

TEST_F(ElementAnimationTest, IsOnlyOnWhileItIsShown) {
    SceneObject& bar = Make(
        "bar:\n"
        "  + UITweenMoveAnimationWithDisable isElementShown no, duration 0.1\n"
        "    fromPosition 0 1, toPosition 0 9\n");
    auto& slide = *bar.Get<UITweenMoveAnimation>();
    EXPECT_FALSE(bar.IsOn());
    slide.ShowElement(UIAnimationMode::Immediate);
    EXPECT_TRUE(bar.IsOn());
    EXPECT_TRUE(slide.IsAnimationPlaying());
    world.Steps(6);
    EXPECT_EQ(PlaceOf(bar), 1);
    slide.HideElement(UIAnimationMode::Default);
    world.Steps(3);
    slide.ShowElement(UIAnimationMode::Default);  // before it was gone
    world.Steps(9);
    EXPECT_TRUE(bar.IsOn());
    slide.HideElement(UIAnimationMode::Default);
    world.Steps(5);
    EXPECT_TRUE(bar.IsOn());
    world.Step();
    EXPECT_FALSE(bar.IsOn());
    slide.ShowElement(UIAnimationMode::Default);
    slide.HideElement(UIAnimationMode::Immediate);
    EXPECT_FALSE(bar.IsOn());
}

TEST_F(ElementAnimationTest, OpensFromTheSideOfTheSpeaker) {
    SceneObject& cloud = Make(
        "panel: size 800 100\n"
        "  cloud: fill\n"
        "    + UITweenRectAnimation startAnchorX 0.5, duration 0.1, showSide Right, SetOnAwake\n");
    auto& open = Listen<UITweenRectAnimation>(*cloud.Child("cloud"));
    EXPECT_EQ(open.GetAnchorMinX(), 0.5f);
    open.ShowElement(UIAnimationMode::Default);
    world.Steps(3);
    // The other one speaks: both sides find their end.
    open.Init(DialogueNamePosition::Left);
    EXPECT_EQ(open.GetAnchorMaxX(), 0.5f);
    open.ShowElement(UIAnimationMode::Default);
    world.Steps(6);
    EXPECT_EQ(open.GetAnchorMinX(), 0);
    EXPECT_EQ(open.GetAnchorMaxX(), 1);
    open.HideElement(UIAnimationMode::Force);
    EXPECT_EQ(open.GetAnchorMaxX(), 1);
    open.ShowElement(UIAnimationMode::Force);
    EXPECT_EQ(open.GetAnchorMaxX(), 0.5f);
    EXPECT_EQ(said, "show show shown shown hide hidden show ");
}

TEST_F(ElementAnimationTest, AGroupMovesAsOne) {
    SceneObject& panel = Make(
        "panel:\n"
        "  + UIElementGroupAnimation childs left right\n"
        "  left: at middle 0 0\n"
        "    + UITweenMoveAnimation toPosition 0 50, duration 0.1\n"
        "  right: at middle 0 0\n"
        "    + UITweenMoveAnimation toPosition 0 70, duration 0.2\n");
    auto& group = *panel.Get<UIElementBaseAnimation>();
    group.HideElement(UIAnimationMode::Default);
    world.Steps(6);
    EXPECT_EQ(PlaceOf(*panel.Child("left")), 50);
    EXPECT_TRUE(group.IsAnimationPlaying());
    world.Steps(6);
    EXPECT_EQ(PlaceOf(*panel.Child("right")), 70);
    EXPECT_FALSE(group.IsAnimationPlaying());
}

}  // namespace ui
