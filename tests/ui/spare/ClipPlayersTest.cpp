#include <gmock/gmock.h>

#include "tests/engine/canvas/Easel.h"
#include "ui/spare/UIClipComponent.h"
#include "ui/spare/UITweenClipCollectionController.h"
#include "ui/spare/UITweenClipDelayHelper.h"
#include "ui/spare/UITweenElementAnimation.h"

namespace ui {

using engine::SceneObject;
using engine::TweenClips;
using testing::ElementsAre;

class ClipPlayersTest : public testing::Test, protected engine::Easel {
protected:
    static float PlaceOf(const SceneObject& object) { return object.Position().x; }
};

TEST_F(ClipPlayersTest, RestartsWhatLiesReadyOnItsTargets) {
    SceneObject& scene = Make(
        "scene:\n"
        "  + UITweenElementAnimation goTargets one two\n"
        "  one:\n"
        "    + TweenAnimation go, property position, to 10, seconds 0.1\n"
        "  two:\n"
        "    + TweenAnimation go, property position, to 20, seconds 0.1, delay 0.1\n"
        "    + TweenAnimation other, property scale, to 3, seconds 0.1\n");
    auto& animation = *scene.Get<UITweenElementAnimation>();
    animation.PlayAnimation("go");
    world.Steps(6);
    EXPECT_EQ(PlaceOf(*scene.Child("one")), 10);
    EXPECT_EQ(PlaceOf(*scene.Child("two")), 0);
    EXPECT_TRUE(animation.IsAnimationPlaying("go"));
    EXPECT_FALSE(animation.IsAnimationPlaying("other"));
    world.Steps(6);
    EXPECT_EQ(PlaceOf(*scene.Child("two")), 20);
    EXPECT_EQ(scene.Child("two")->Scale().x, 1);
}

constexpr const char* ThreeClips =
    "  + TweenClips\n"
    "    clips\n"
    "      - name right\n"
    "        elements\n"
    "          - property position, from 0, to 10, seconds 0.1, pin 1\n"
    "      - name left\n"
    "        elements\n"
    "          - property position, to -10, seconds 0.1\n";

TEST_F(ClipPlayersTest, ControlsTheClipsOfAnObject) {
    SceneObject& scene =
        Make("scene:\n  + UITweenClipCollectionController scene\n" + std::string(ThreeClips));
    auto& controller = *scene.Get<UITweenClipCollectionController>();
    int called = 0;
    controller.PlayAnimationWithCallback("right", [&] { ++called; }, 0.1f);
    world.Steps(6);
    EXPECT_EQ(PlaceOf(scene), 0);
    world.Steps(6);
    EXPECT_EQ(PlaceOf(scene), 10);
    EXPECT_EQ(called, 1);
    controller.PlayAnimation("right");
    world.Steps(3);
    controller.PauseAnimation("right");
    float halfWay = PlaceOf(scene);
    EXPECT_GT(halfWay, 0);  // without the delay of the last time
    world.Steps(6);
    EXPECT_EQ(PlaceOf(scene), halfWay);
    controller.StopAnimation();
    EXPECT_EQ(PlaceOf(scene), 0);
    controller.PlayAnimation("Right");  // only the log knows
}

TEST_F(ClipPlayersTest, StaggersARow) {
    std::string clips =
        "    + TweenClips\n"
        "      clips\n"
        "        - name pop, ";
    std::string row = "row:\n  + UITweenClipDelayHelper delay 0.1, firstDelay 0.2\n";
    for (const char* own : {"delay 9", "delay 0.7, ownDelay", "delay 9"}) {
        row += "  one:\n" + clips + own +
               "\n          elements\n            - property scale, to 2, seconds 0.1\n";
    }
    SceneObject& scene = Make(row);
    scene.Get<UITweenClipDelayHelper>()->PlayAnimation("pop");
    std::vector<int> popped;
    for (int step = 1; step <= 60; ++step) {
        world.Step();
        for (auto& one : scene.Children()) {
            if (one->Scale().x == 2) {
                one->SetScale({3, 3, 3});
                popped.push_back(step);
            }
        }
    }
    EXPECT_THAT(popped, ElementsAre(12 + 6, 18 + 6, 42 + 6));
}

TEST_F(ClipPlayersTest, PlaysOnlyTheLastStateAskedForInAStep) {
    SceneObject& scene = Make("scene:\n  + UIClipComponent scene\n" + std::string(ThreeClips));
    auto& states = *scene.Get<UIClipComponent>();
    int completed = 0;
    states.OnComplete.Add(&states, [&] { ++completed; });
    states.PlayAnimation("left");
    states.PlayAnimation("right");
    world.Steps(8);
    EXPECT_EQ(PlaceOf(scene), 10);
    EXPECT_EQ(completed, 1);
    scene.SetPosition({5, 0});
    states.PlayAnimation("right");  // it is there
    world.Steps(8);
    EXPECT_EQ(PlaceOf(scene), 5);
    states.PlayAnimationImmediately("right");
    world.Steps(3);
    states.PlayAnimationImmediately("left");  // ends the other, which isn't complete
    world.Steps(8);
    EXPECT_EQ(PlaceOf(scene), -10);
    EXPECT_EQ(completed, 2);
}

TEST_F(ClipPlayersTest, FitsPinnedElements) {
    SceneObject& scene =
        Make("scene:\n  + UIClipComponent scene\n" + std::string(ThreeClips) + "  other:\n");
    auto& states = *scene.Get<UIClipComponent>();
    states.SetPinData(std::make_shared<PinClipToVectorModificator>(1, engine::Vec3(30, 40)));
    states.PlayAnimationImmediately("right");
    world.Steps(6);
    EXPECT_EQ(scene.Position(), engine::Vec3(30, 40));
    states.SetPinData(std::make_shared<PinClipTargetModificator>(1, scene.Child("other")));
    states.PlayAnimationImmediately("right");
    world.Steps(6);
    EXPECT_EQ(scene.Child("other")->Position(), engine::Vec3(30, 40));
}

}  // namespace ui
