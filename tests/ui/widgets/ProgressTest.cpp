/*
 * Checks the progress displays: sliders, rings, stars, stretches, marks, moving targets and steps
 * on a line. They are built from text, and most are driven through SetData with the maximum, the
 * new value, the old value and whether to animate. The animated ones are looked at between world
 * steps, 60 of which make a second. What is compared is what can be seen: slider values, colours,
 * positions and which objects are on.
 */
#include <gmock/gmock.h>

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "tests/engine/canvas/Easel.h"
#include "ui/spare/GradientImage.h"
#include "ui/widgets/UIMultiProgressBarController.h"
#include "ui/widgets/UIProgressBarWithCustomIntervals.h"
#include "ui/widgets/UIProgressBarWithCustomParts.h"
#include "ui/widgets/UIProgressLine.h"

namespace ui {

using engine::Colour;
using engine::Image;
using engine::Label;
using engine::SceneObject;
using engine::Slider;
using engine::Vec3;

class ProgressTest : public testing::Test, protected engine::Easel {
protected:
    static float ValueOf(const SceneObject& bar) { return bar.Get<Slider>()->Value(); }
};

TEST_F(ProgressTest, ABarRunsFromTheOldValueToTheNew) {
    SceneObject& bar = Make(
        "bar: Slider\n"
        "  + UIProgressBarWithInfo infoText info, animDuration 0.1, useFullState\n"
        "    fullStateMark mark, showFullProgressInfo no\n"
        "  info: Label\n"
        "  mark: off\n");
    auto& progress = *bar.Get<UIProgress>();
    // The values are limited to the range of the bar before it moves: -3 to 15 becomes 0 to 10.
    // Half of the 6 steps then gives 5; without the limit it would be 6.
    progress.SetData(10, 15, -3, true, false);
    EXPECT_EQ(ValueOf(bar), 0);
    world.Steps(3);
    EXPECT_FLOAT_EQ(ValueOf(bar), 5);
    EXPECT_FALSE(bar.Child("mark")->IsOn());
    // The mark of the full state comes with the arrival, not with the call.
    world.Steps(3);
    EXPECT_EQ(ValueOf(bar), 10);
    EXPECT_TRUE(bar.Child("mark")->IsOn());
    EXPECT_FALSE(bar.Child("info")->IsOn());
    // The text is hidden in the full state but still written, with the value as it was given and
    // not limited to 10.
    EXPECT_EQ(bar.Child("info")->Get<Label>()->text, "15/10");

    // The same bar is no longer full, so the mark and the text change places again.
    progress.SetData(20, 10, 10, false, false);
    EXPECT_FALSE(bar.Child("mark")->IsOn());
    EXPECT_TRUE(bar.Child("info")->IsOn());

    progress.SetData(10, 9, 0, true, false);
    // Setting a value without animation has to end the one under way, or the bar would still run
    // on to 9 during the steps that follow.
    progress.SetData(10, 4, 0, false, false);
    world.Steps(8);
    EXPECT_EQ(ValueOf(bar), 4);
    EXPECT_TRUE(bar.Child("info")->IsOn());
}

TEST_F(ProgressTest, OfNothingEverythingIsReached) {
    SceneObject& all = Make(
        "all:\n"
        "  + UIProgressArray progresses bar ring stars stretched\n"
        "  bar: Slider\n"
        "    + UIProgressBar\n"
        "  ring: Image white, filled 0.5\n"
        "    + UIProgressBarCircle maxBarValue 0.8\n"
        "  stars:\n"
        "    + UISpritesProgress graphics star, colorStart #000000\n"
        "    star: Image white, colour #000000\n"
        "  stretched: size 7 7\n"
        "    + UIStretchProgressBar stretched, _maxWidth 60\n");
    // With a maximum of zero there is no share to divide out, and the displays show themselves
    // full. The array hands the call on to its four members, of different kinds.
    all.Get<UIProgress>()->SetData(0, 0, 0, true, false);
    // A second is enough for the animations, whose durations are not set here.
    world.Steps(60);
    EXPECT_EQ(all.Child("bar")->Get<Slider>()->Part(), 1);
    // Full means its own largest filling for the ring, 0.8 and not 1.
    EXPECT_EQ(all.Child("ring")->Get<Image>()->filled, 0.8f);
    EXPECT_EQ(all.Child("stars/star")->Get<Image>()->colour, Colour());
    // Only the width is stretched to its maximum; the height stays 7.
    EXPECT_EQ(all.Child("stretched")->Rect()->Size(), engine::Vec2(60, 7));
}

TEST_F(ProgressTest, StarsLightUpOneAfterAnother) {
    SceneObject& stars = Make(
        "stars:\n"
        "  + UISpritesProgress graphics a b c d, colorStart #000000, duration 0.1, delay 0.1, "
        "cascadeDelay 0.1\n"
        "  a: Image white\n"
        "  b: Image white\n"
        "  c: Image white\n"
        "  d: Image white\n");
    // Writes a star as '-' when dark, '*' when fully lit and '+' in between. The colours start
    // from black, so red alone tells.
    auto lit = [&] {
        std::string shades;
        for (auto& star : stars.Children()) {
            float red = star->Get<Image>()->colour.r;
            shades += red == 0 ? '-' : red == 1 ? '*' : '+';
        }
        return shades;
    };
    auto& progress = *stars.Get<UIProgress>();
    // Four stars share 8, so each stands for 2: the old value 2 is one star, lit at once, and the
    // new value 6 is three.
    progress.SetData(8, 6, 2, true, false);
    EXPECT_EQ(lit(), "*---");
    // The delay takes 6 steps, and 3 more bring the second star half-way through its 6.
    world.Steps(6 + 3);
    EXPECT_EQ(lit(), "*+--");
    // The cascade starts the third star 6 steps after the second, so at step 15 the second is done
    // and the third is half-way.
    world.Steps(6);
    EXPECT_EQ(lit(), "**+-");
    // Comes while stars are still lighting up, and must end that and let them go dark again down
    // to the new value.
    progress.SetData(8, 2, 6, true, false);
    world.Steps(12);
    EXPECT_EQ(lit(), "*---");
}

TEST_F(ProgressTest, StretchesFillOneAfterAnother) {
    SceneObject& scene = Make(
        "scene:\n"
        "  + UIMultiProgressBarController startPart part, middlePart part, endPart part\n"
        "  part: Slider, off\n"
        "    + UIProgressBarWithEndPart endPart gift, numberText number, _width 40, animDuration "
        "0.1\n"
        "    gift:\n"
        "    number: Label\n");
    auto& bar = *scene.Get<UIMultiProgressBarController>();
    // The template is off and so is not among these; they are looked up anew because Init replaces
    // them.
    auto parts = [&] { return scene.FindAll<UIProgressBarWithEndPart>(); };
    auto shown = [&] {
        std::string text;
        for (auto* part : parts()) {
            bool gift = part->Object().Child("gift")->IsOn();
            text += engine::Format("{0}{1} ", ValueOf(part->Object()), gift ? "!" : "");
        }
        return text;
    };
    // The stretches run from 0 to 10, 15, 30 and 60. The value 5 lies in the first, and the others
    // stand at their beginnings.
    bar.Init({10, 15, 30, 60}, 5);
    EXPECT_EQ(shown(), "5 10 15 30 ");
    // Each stretch is 40 wide, so the third begins at 2 * 40.
    EXPECT_EQ(parts()[2]->Object().Position(), Vec3(80, 0));
    EXPECT_EQ(parts()[3]->Object().Child("number")->Get<Label>()->text, "60");
    bar.SetData(0, 20, 0, true, false);
    // A stretch takes 6 steps, so after 8 the first is done and the second has just begun.
    world.Steps(8);
    EXPECT_TRUE(parts()[0]->IsFull());
    EXPECT_FALSE(parts()[1]->IsFull());
    world.Steps(60);
    // A stretch that is done shows its gift and stops one short of its end, 9 for 10 and 14 for
    // 15. The third holds the 20 itself.
    EXPECT_EQ(shown(), "9! 14! 20 30 ");
    // A value beyond the last end fills everything and goes no further.
    bar.SetData(0, 99, 0, true, false);
    world.Steps(60);
    EXPECT_EQ(shown(), "9! 14! 29! 59! ");
    bar.Init({4}, 0);
    // The old stretches are gone after a step; the new row has a single one.
    world.Step();
    EXPECT_EQ(shown(), "0 ");
}

TEST_F(ProgressTest, MarksStandAtTheirValues) {
    SceneObject& bar = Make(
        "bar: Slider, size 200 20\n"
        "  + UIProgressBarWithGradient m_MaxValue 40, m_Root marks, m_Template mark, "
        "m_GradientImage colours\n"
        "  colours: fill\n"
        "    + GradientImage picture white\n"
        "      gradient\n"
        "        colours\n"
        "          - time 0, colour #ff0000\n"
        "          - time 0.5, colour #00ff00\n"
        "          - time 1, colour #0000ff\n"
        "  marks: fill\n"
        "  mark: size 10, off\n"
        "    + UIProgressBarPart m_Info number\n"
        "    number: Label\n");
    auto& marks = *bar.Get<UIProgressBarWithCustomParts>();
    // An index that has a mark already moves it, so the two rounds leave two marks and not four.
    for (int value : {20, 10}) {  // the second time they move
        marks.CreatePart(0, value);
        marks.CreatePart(1, 40);
    }
    marks.SetData(40, 25, 0, false, false);
    ASSERT_EQ(marks.m_Parts.size(), 2);
    // The mark stands at its share of the maximum: 10 / 40 = 0.25.
    EXPECT_EQ(marks.m_Parts[0]->Object().Rect()->AnchorMin().x, 0.25f);
    EXPECT_EQ(marks.m_Parts[0]->Object().Child("number")->Get<Label>()->text, "10");
    EXPECT_EQ(marks.CurrentValue(), 25);
    std::vector<float> times;
    for (auto& key : bar.Child("colours")->Get<GradientImage>()->gradient.colours) {
        times.push_back(key.time);
    }
    // The colours follow the marks: the middle key moves from 0.5 to 0.25, and the last stays at
    // 40 / 40 = 1.
    EXPECT_THAT(times, testing::ElementsAre(0, 0.25f, 1));
}

TEST_F(ProgressTest, SomethingMovesFromCheckpointToCheckpoint) {
    SceneObject& scene = Make(
        "scene:\n"
        "  + UIProgressBarWithCustomIntervals target, checkPoints a b c\n"
        "  target: at 7 -50, size 10\n"
        "  a: at 0 0, size 10\n"
        "  b: at 0 100, size 10\n"
        "  c: at 0 120, size 10\n");
    auto& way = *scene.Get<UIProgressBarWithCustomIntervals>();
    way.Init({10, 20, 40});
    // The target goes from its own start at -50 to 0, 100 and 120 as the value passes 10, 20 and
    // 40. For 30 it is half-way through the last interval: 100 + 0.5 * 20 = 110. A value of 41
    // lies beyond the intervals and leaves the target where 30 had put it.
    for (auto [value, height] :
         {std::pair(0, -50.f), {5, -25}, {10, 0}, {15, 50}, {30, 110}, {41, 110}, {40, 120}}) {
        way.SetData(value);
        // Just the height changes: the 7 across is its own and not that of the checkpoints.
        EXPECT_EQ(way.TargetPosition(), Vec3(7, height)) << value;
    }
}

TEST_F(ProgressTest, StepsStandAlongALine) {
    SceneObject& scene = Make(
        "scene:\n"
        "  + UIProgressLine line, element step, useGradient, keyColor #ff0000, key2Color "
        "#0000ff80\n"
        "  line: size 10\n"
        "    + Line\n"
        "      points\n"
        "        - 0 0\n"
        "        - 400 0\n"
        "    + UILineRendererLayout line\n"
        "  step: off\n"
        "    + UIEventStateElement states ahead reached passed, numberText number\n"
        "    ahead:\n"
        "    reached:\n"
        "    passed:\n"
        "    number: Label\n");
    auto& line = *scene.Get<UIProgressLine>();
    auto shown = [&] {
        std::string text;
        for (auto* step : scene.Child("line")->FindAll<UIEventStateElement>()) {
            SceneObject& object = step->Object();
            // Passed is looked at first, so it decides if several states should be on.
            const char* state = object.Child("passed")->IsOn()    ? "+"
                                : object.Child("reached")->IsOn() ? "*"
                                                                  : "-";
            text += engine::Format("{0}{1} at {2}, ", state, step->numberText[0]->text,
                                   object.Position().x);
        }
        return text;
    };
    // A maximum of 6 gives five steps over a length of 400, which makes four gaps of 100. With the
    // value 2, steps 1 and 2 are passed, 3 is reached and the rest lie ahead.
    line.SetData(6, 2, 0, false, false);
    EXPECT_EQ(shown(), "+1 at 0, +2 at 100, *3 at 200, -4 at 300, -5 at 400, ");
    // A reference to the renderer's own gradient, so the checks after the next SetData read the
    // new colours.
    const engine::Gradient& colours = line.layout->lineRenderer->gradient;
    // The step that is reached stands at 200 of 400, so the first colour has to last until 0.5.
    // The end has the second colour, with its alpha of 128 / 255.
    EXPECT_EQ(colours.At(0.5f), (Colour{1, 0, 0}));
    EXPECT_EQ(colours.At(1), (Colour{0, 0, 1, 128 / 255.f}));
    line.SetData(2, 1, 0, false, false);  // where every step has been made
    EXPECT_EQ(colours.At(0.9f), (Colour{1, 0, 0}));
}

}  // namespace ui
