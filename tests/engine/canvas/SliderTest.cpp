/*
 * Moves a slider by finger and by code and checks its value, its knob and what it tells.
 */
#include "engine/canvas/Slider.h"

#include <gmock/gmock.h>

#include "tests/engine/input/Hand.h"

namespace engine {

using testing::ElementsAre;

class SliderTest : public testing::Test, protected Hand {
protected:
    SliderTest() {
        SceneObject& knob = Area("knob", {0, 0, 40, 40}, &slider.Object());
        knob.Rect()->SetPivot({0.5f, 0.5f});
        slider.changed.Add(&slider, [this](float value) { told.push_back(value); });
        slider.SetEnds(0, 10);
    }

    Slider& slider = Area("slider", {100, 100, 200, 40}).Add<Slider>();
    std::vector<float> told;
};

TEST_F(SliderTest, GoesToAClickAndAlongWithADragFromWhereItIsHeld) {
    Tap({200, 120});
    EXPECT_THAT(told, ElementsAre(5));
    // After the tap the knob is at 200 and gets held 10 beside its middle. Going 40 of 200 adds 2
    // of 10, so the value is 7 and not the 7.5 of the finger's own place.
    Press({210, 120});  // the knob, off its middle
    Move({250, 120});
    EXPECT_FLOAT_EQ(slider.Value(), 7);
    EXPECT_EQ(slider.Object().Child("knob")->Rect()->AnchorMin(), Vec2(0.7f, 0.5f));
    Move({900, 500});
    EXPECT_EQ(slider.Value(), 10);
    slider.interactable = false;
    Move({110, 120});
    Release({110, 120});
    Tap({110, 120});
    EXPECT_EQ(slider.Value(), 10);
}

TEST_F(SliderTest, KeepsWithinItsEndsAndTellsOnlyWhatIsNew) {
    slider.SetValue(4);
    slider.SetValue(4);
    slider.SetValue(99);
    slider.SetEnds(0, 8);
    // With no room between the ends the value is 0, and so is the part, where a plain division
    // would be 0 by 0.
    slider.SetEnds(0, 0);
    EXPECT_THAT(told, ElementsAre(4, 10, 8, 0));
    EXPECT_EQ(slider.Part(), 0);
}

}  // namespace engine
