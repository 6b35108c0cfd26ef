/*
 * Feeds presses, moves and keys into Input and looks at what the game sees after a step of the
 * world. Input takes them at once but shows them step by step, so a press and its release in the
 * same moment still become two steps. Calls written with Input:: are therefore followed by a
 * world.Step before anything is expected. Pointers are told apart by their id, and Main is
 * whichever of them counts at the moment.
 */
#include "engine/input/Input.h"

#include <gmock/gmock.h>

#include "tests/engine/input/Hand.h"

namespace engine {

using Phase = Pointer::Phase;
using testing::ElementsAre;

class InputTest : public testing::Test, protected Hand {
protected:
    std::string Keys() {
        std::string held = Input::IsKeyHeld("A") ? "held" : "free";
        return held + (Input::IsKeyPressed("A") ? " pressed" : "");
    }
};

TEST_F(InputTest, ShowsAQuickClickForOneStepAndItsReleaseInTheNext) {
    Input::Press({10, 20});
    Input::Release({13, 24});
    Input::Press({50, 50});
    std::vector<Phase> phases;
    std::vector<Vec2> motions;
    // Three events wait here for the same pointer and come out one in a step. The release carries
    // the way from (10, 20) to (13, 24), so the second motion is (3, 4).
    for (int i = 0; i < 5; ++i) {
        world.Step();
        phases.push_back(Input::Main().phase);
        motions.push_back(Input::Main().motion);
    }
    EXPECT_THAT(phases, ElementsAre(Phase::Pressed, Phase::Released, Phase::Pressed, Phase::Held,
                                    Phase::Held));
    EXPECT_EQ(motions[1], Vec2(3, 4));
    EXPECT_EQ(motions[4], Vec2());
}

TEST_F(InputTest, ShowsAQuickKeyToo) {
    Input::PressKey("A");
    Input::ReleaseKey("A");
    world.Step();
    EXPECT_EQ(Keys(), "held pressed");
    EXPECT_TRUE(Input::IsAnythingPressed());
    // The release of the first press is still waiting, so this second press shows a step later:
    // first "free", then "held pressed".
    Input::PressKey("A");
    world.Step();
    EXPECT_EQ(Keys(), "free");
    world.Step();
    EXPECT_EQ(Keys(), "held pressed");
    Input::PressKey("A");  // it repeats
    world.Step();
    EXPECT_EQ(Keys(), "held");
    EXPECT_FALSE(Input::IsAnythingPressed());
}

TEST_F(InputTest, FollowsSeveralFingersApartFromTheMouse) {
    Input::Move({1, 1});
    Input::Press({10, 0}, 1);
    Input::Press({20, 0}, 2);
    world.Step();
    EXPECT_EQ(Input::Fingers().size(), 2u);
    EXPECT_EQ(Input::Main().id, 1);
    Input::Move({21, 5}, 2);
    Input::Release({10, 0}, 1);
    world.Step();
    EXPECT_EQ(Input::Fingers()[0].phase, Phase::Released);
    EXPECT_EQ(Input::Fingers()[1].motion, Vec2(1, 5));
    // A released finger stays in the list for one step, so that its release can be seen. Then it
    // is gone and finger 2 becomes the main one.
    world.Step();
    EXPECT_EQ(Input::Main().id, 2);
    Release({21, 5}, 2);
    world.Step();
    EXPECT_EQ(Input::Main().place, Vec2(1, 1));
}

TEST_F(InputTest, TakesOnlyTheFirstFingerWithoutMultiTouch) {
    Input::SetMultiTouch(false);
    Press({10, 0}, 1);
    Press({20, 0}, 2);
    EXPECT_EQ(Input::Fingers().size(), 1u);
}

TEST_F(InputTest, LetsEverythingGoWhenTheWindowLosesTheFocus) {
    Input::PressKey("A");
    Press({10, 0});
    world.SetFocused(false);
    world.Step();
    EXPECT_EQ(Input::Main().phase, Phase::Released);
    EXPECT_EQ(Keys(), "free");
    Release({10, 0});  // comes after all
    EXPECT_EQ(Input::Main().phase, Phase::Free);
}

class BackKeyTaker : public Component, public TakesBackKey {
    REFLECTED(Component)
    bool takes = true;
    int asked = 0;
    bool WhenBackKeyPressed() override {
        ++asked;
        return takes;
    }
};
FIELDS(BackKeyTaker)

TEST_F(InputTest, AsksTheLastOneFirstWhoWantsTheBackKey) {
    auto add = [this]() -> BackKeyTaker& {
        auto& taker = canvas.Add<BackKeyTaker>();
        Input::WantBackKey(taker);
        return taker;
    };
    BackKeyTaker& window = add();
    BackKeyTaker& popup = add();
    BackKeyTaker& list = add();
    // The list took its place last and would take the key each time. Removing the component must
    // be enough to pass it over, without LeaveBackKey.
    list.Remove();
    auto press = [this] {
        Input::PressKey("Escape");
        Input::ReleaseKey("Escape");
        // Two steps, because the press and the release show in separate ones.
        world.Steps(2);
    };
    press();
    popup.takes = false;
    press();
    Input::LeaveBackKey(popup);
    press();
    // Popup takes the first press and refuses the second, which goes on to window. The third
    // reaches window alone, so both were asked twice.
    EXPECT_EQ(popup.asked, 2);
    EXPECT_EQ(window.asked, 2);
}

}  // namespace engine
