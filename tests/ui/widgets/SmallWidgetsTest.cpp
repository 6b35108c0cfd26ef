#include <gmock/gmock.h>

#include "tests/engine/canvas/Easel.h"
#include "ui/highlight/UIImageMaskController.h"
#include "ui/spare/RandomObject.h"
#include "ui/spare/UICanvasGroupAlpha.h"
#include "ui/spare/UIImageWithAnchor.h"
#include "ui/widgets/SpawnBox.h"
#include "ui/widgets/UIStateElement.h"

namespace ui {

using engine::SceneObject;
using engine::Vec2;

class SmallWidgetsTest : public testing::Test, protected engine::Easel {
protected:
    // The names of the children that are on.
    static std::string Shown(const SceneObject& object) {
        std::string shown;
        for (auto& child : object.Children()) {
            shown += child->IsOn() ? child->Name() : "";
        }
        return shown;
    }
};

TEST_F(SmallWidgetsTest, AnElementShowsOneOfItsStates) {
    SceneObject& step = Make(
        "step: UIStateElement startState 1, states a b c\n"
        "  a: size 10\n"
        "  b: size 10\n"
        "  c: size 10\n");
    auto& element = *step.Get<UIStateElement>();
    EXPECT_EQ(Shown(step), "b");
    element.SetState(2);
    element.SetState(3);
    element.SetState(-1);
    EXPECT_EQ(Shown(step), "c");
    SceneObject& copy = world.Clone(step);
    copy.Get<UIStateElement>()->SetState(0);
    EXPECT_EQ(Shown(copy), "a");
}

TEST_F(SmallWidgetsTest, GroupsPulseOneAfterTheOther) {
    SceneObject& lamps = Make(
        "lamps: size 100\n"
        "  + UIGroupFade\n"
        "    fadeGroups\n"
        "      - rate 2, group left\n"
        "        curve\n"
        "          keys\n"
        "            - time 0, value 0\n"
        "            - time 1, value 1\n"
        "      - offset 0.5, group right\n"
        "        curve\n"
        "          keys\n"
        "            - time 0, value 0\n"
        "            - time 1, value 1\n"
        "  left: CanvasGroup\n"
        "  right: CanvasGroup\n");
    world.Steps(45);
    EXPECT_NEAR(lamps.Child("left")->Get<engine::CanvasGroup>()->alpha, 0.5f, 1e-4f);
    EXPECT_NEAR(lamps.Child("right")->Get<engine::CanvasGroup>()->alpha, 0.15625f, 1e-4f);
}

TEST_F(SmallWidgetsTest, APicturesPivotLiesOnTheAnchor) {
    engine::Files::Write(folder.path / "flag.svg",
                         "<svg viewBox=\"0 0 80 60\"><!-- pivot: 50 20 --></svg>");
    engine::Pictures::AddFolder(folder.path);
    SceneObject& object = Make("flag: Image, at 7 7, pivot bottom-left\n  + UIImageWithAnchor\n");
    auto& flag = *object.Get<UIImageWithAnchor>();
    flag.SetSprite("flag");
    EXPECT_EQ(object.Rect()->AnchoredPosition(), Vec2(-50, -20));
    EXPECT_EQ(object.Rect()->Size(), Vec2(80, 60));
    object.SetScale({-1, 0, 1});
    flag.SetSprite("flag");
    EXPECT_EQ(object.Rect()->AnchoredPosition(), Vec2(50, -20));
    flag.ignoreX = true;
    flag.SetSprite("star");
    EXPECT_EQ(object.Rect()->AnchoredPosition().x, 50);
}

TEST_F(SmallWidgetsTest, AGroupIsShownAndLocked) {
    SceneObject& panel = Make("panel: CanvasGroup\n  + UICanvasGroupAlpha\n");
    auto& group = *panel.Get<engine::CanvasGroup>();
    auto& alpha = *panel.Get<UICanvasGroupAlpha>();
    alpha.SetActive(false);
    EXPECT_EQ(group.alpha, 0);
    EXPECT_FALSE(group.interactable);
    alpha.Hide(false);
    EXPECT_EQ(group.alpha, 1);
    EXPECT_FALSE(group.interactable);
}

TEST_F(SmallWidgetsTest, OneOfSeveralIsShownEachTime) {
    SceneObject& tree = Make(
        "tree: RandomObject, objects a b c\n"
        "  a: size 10\n"
        "  b: size 10\n"
        "  c: size 10\n");
    std::set<std::string> seen;
    for (int i = 0; i < 40; ++i) {
        seen.insert(Shown(tree));
        tree.SetActive(false);
        tree.SetActive(true);
    }
    EXPECT_THAT(seen, testing::ElementsAre("a", "b", "c"));
}

TEST_F(SmallWidgetsTest, ABoxGoesWhenItsClipSaysSo) {
    engine::Ref<SceneObject> box = &Make("box: SpawnBox");
    int opened = 0;
    box->Get<SpawnBox>()->OnComplete.Add(box, [&opened] { ++opened; });
    box->Get<SpawnBox>()->OnCompleteAnimationEvent();
    box->Get<SpawnBox>()->OnDestroyAnimationEvent();
    EXPECT_EQ(opened, 1);
    EXPECT_FALSE(box);
}

TEST_F(SmallWidgetsTest, AMaskTellsItsEffectWhereTheHoleIs) {
    SceneObject& dark = Make(
        "dark: Image, colour #000000aa\n"
        "  + UIImageMaskController mask dark, texture white, position 30 40, mirrorX, "
        "ApplyOnAwake\n");
    const auto& image = *dark.Get<engine::Image>();
    EXPECT_EQ(image.picture, "white");
    EXPECT_EQ(image.material.effect, "mask");
    EXPECT_EQ(image.material.Number("_MaskCenterY"), 40);
    EXPECT_EQ(image.material.Number("_MaskScaleX"), -1);
    auto& mask = *dark.Get<UIImageMaskController>();
    mask.isOn = false;
    mask.opacity = 0;
    mask.ApplyParams();
    EXPECT_EQ(image.material.Number("_MaskOpacity"), 1);
}

}  // namespace ui
