/*
 * Follows popup windows through opening and closing, with animations that finish, turn round, are
 * skipped or lose their window. Calls on the window start a change, the steps of the world carry
 * the animation on, and the window tells its listeners each new state. MakeNoted collects these
 * states and Taken hands them over, so the tests can check their order as well as where the window
 * ends up.
 */
#include <gmock/gmock.h>

#include "tests/ui/windows/WindowWorld.h"
#include "ui/spare/UITweenClipWindowAnimation.h"

namespace ui {

using enum WindowState;
using testing::ElementsAre;

class WindowAnimationTest : public testing::Test, protected WindowWorld {
protected:
    UIPopupWindow& MakeNoted(const std::string& below = Animated) {
        UIPopupWindow& window = Make("Window", below);
        // Listens before the window is first opened, so that the first OpenAnimation is noted too.
        window.OnCurrentWindowState.Add(&window, [this](WindowState s) { states.push_back(s); });
        return window;
    }

    // Empties the list as it returns it, so each expectation sees only the states since the one
    // before.
    std::vector<WindowState> Taken() { return std::exchange(states, {}); }

    std::vector<WindowState> states;
};

TEST_F(WindowAnimationTest, LeadsAWindowThroughItsStates) {
    UIPopupWindow& window = MakeNoted();
    window.OpenWindow();
    // A second call while the window is opening, or closing further down, must not tell the state
    // again.
    window.OpenWindow();
    EXPECT_THAT(Taken(), ElementsAre(OpenAnimation));
    world.Steps(5);
    EXPECT_THAT(Taken(), ElementsAre());
    world.Steps(2);
    EXPECT_THAT(Taken(), ElementsAre(Open));
    window.CloseWindow();
    window.CloseWindow();
    // The manager stops counting a window as soon as it begins to close, although its object stays
    // on until the animation is over.
    EXPECT_EQ(Manager().ActiveWindowsCount(), 0);
    EXPECT_TRUE(window.Object().IsOn());
    world.Steps(13);
    EXPECT_THAT(Taken(), ElementsAre(CloseAnimation, Closed));
    EXPECT_FALSE(window.Object().IsOn());
}

TEST_F(WindowAnimationTest, TurnsRoundInTheMiddle) {
    UIPopupWindow& window = MakeNoted();
    window.OpenWindow();
    world.Steps(3);
    window.CloseWindow();
    world.Steps(3);
    window.OpenWindow();
    world.Steps(10);
    // There is no Closed in between, because the window was reopened before the closing had ended.
    EXPECT_THAT(Taken(), ElementsAre(OpenAnimation, CloseAnimation, OpenAnimation, Open));
    EXPECT_EQ(window.Object().Scale().x, 1);
    window.CloseWindow();
    world.Steps(3);
    window.HideWindowImmediately();
    // Time enough for the interrupted animation to end as well, which must not bring a second
    // Closed.
    world.Steps(20);
    EXPECT_THAT(Taken(), ElementsAre(CloseAnimation, Closed));
    EXPECT_FALSE(window.Object().IsOn());
}

TEST_F(WindowAnimationTest, ShowsAWindowAtOnceHoweverItWasClosed) {
    // The same course is run for both kinds of animation. The closing clip names no start and
    // leaves the scale at 0, which the window has to make good when it is shown without its
    // opening clip.
    for (const char* animation : {Animated,
                                  "  + TweenClips\n"
                                  "      clips\n"
                                  "        - name open\n"
                                  "          elements\n"
                                  "            - property scale, from 0, to 1, seconds 0.1\n"
                                  "        - name close\n"
                                  "          elements\n"
                                  "            - property scale, to 0, seconds 0.2\n"
                                  "  + UITweenClipWindowAnimation\n"}) {
        UIPopupWindow& window = Make("Window", animation);
        window.OpenWindow();
        world.Steps(20);
        // After 20 steps the closing is over, after 3 it is still under way.
        for (int closingSteps : {20, 3}) {
            window.CloseWindow();
            world.Steps(closingSteps);
            window.ShowWindowImmediately();
            // If the closing animation were still running, it would shrink the window again during
            // these steps.
            world.Steps(20);
            EXPECT_TRUE(window.IsWindowCompletelyOpen());
            EXPECT_EQ(window.Object().Scale().x, 1) << animation;
        }
        // The next round makes another window under the same name, so this one and its loaded
        // template have to go first.
        Manager().RemoveWindow(window);
        engine::Assets::Unload("windows/Window");
        world.Step();
    }
}

TEST_F(WindowAnimationTest, MayBeReopenedByWhoeverHearsThatItClosed) {
    UIPopupWindow& window = Make("Window", Animated);
    window.OpenWindow();
    world.Steps(10);
    int closed = 0;
    window.OnCurrentWindowState.Add(&window, [&](WindowState state) {
        // Only the first Closed reopens the window. The count goes up just for Closed, since the
        // second condition is not reached for other states.
        if (state == Closed && ++closed == 1) {
            window.OpenWindow();
        }
    });
    window.CloseWindow();
    world.Steps(30);
    EXPECT_TRUE(window.IsWindowCompletelyOpen());
    // Whatever the closing still does after telling its state must not switch off the window that
    // a listener has just reopened.
    EXPECT_TRUE(window.Object().IsOn());
}

TEST_F(WindowAnimationTest, EndsWithAWindowThatIsDestroyed) {
    UIPopupWindow& window = Make("Window", Animated);
    window.OpenWindow();
    world.Steps(2);
    // Destroyed in the middle of its opening, while the animation still has steps to make.
    window.Object().Destroy();
    world.Steps(20);
    EXPECT_EQ(Manager().ActiveWindowsCount(), 0);
}

TEST_F(WindowAnimationTest, DoesNotWaitForWhatNobodyShouldWaitFor) {
    UIPopupWindow& window = Make("Window",
                                 "  + UITweenWindowAnimation\n"
                                 "  + TweenAnimation open, property scale, seconds 5, doNotWait\n");
    window.OpenWindow();
    // One step is far less than the five seconds of the tween, so the window can be open only if
    // doNotWait keeps it from waiting.
    world.Step();
    EXPECT_TRUE(window.IsWindowCompletelyOpen());
}

TEST_F(WindowAnimationTest, StartsOnlyTheLastClipOfAStep) {
    // The clips change different properties, so that the result tells which of them ran: a scale
    // of 3 would betray the opening clip, a turn of 90 shows the closing one.
    UIPopupWindow& window = Make("Window",
                                 "  + TweenClips\n"
                                 "      clips\n"
                                 "        - name open\n"
                                 "          elements\n"
                                 "            - property scale, to 3, seconds 0.1\n"
                                 "        - name close\n"
                                 "          elements\n"
                                 "            - property turn, to 90, seconds 0.1\n"
                                 "  + UITweenClipWindowAnimation useEndOfFrameWait\n");
    window.OpenWindow();
    window.CloseWindow();
    world.Steps(20);
    EXPECT_TRUE(window.IsWindowCompletelyClosed());
    EXPECT_EQ(window.Object().Scale().x, 1);
    EXPECT_EQ(window.Object().Angles().z, 90);
}

}  // namespace ui
