/*
 * Checks a view that writes a provider's remaining time into a label, with a provider that counts
 * steps of the game instead of seconds. That makes the text tell at which step it was last
 * written. The view asks the provider about once a second, or at the next step after
 * OnUpdateEvent, and calls EndTime when the time is over.
 */
#include "ui/spare/UITimerView.h"

#include <gmock/gmock.h>

#include "engine/scene/Time.h"
#include "tests/engine/canvas/Easel.h"

namespace ui {

// Lasts until a step of the game.
class Countdown : public engine::Referable, public ITimeDataProvider {
public:
    explicit Countdown(std::int64_t end) : end(end) {}

    void EndTime() override { ++ended; }
    bool IsTimerOff() const override { return engine::Time::Step() >= end; }
    std::string GetFormatTime() const override {
        return std::to_string(end - engine::Time::Step());
    }

    std::int64_t end;
    int ended = 0;
};

class UITimerViewTest : public testing::Test, protected engine::Easel {
protected:
    // Must stay the first member, because view and label are initialised from it.
    engine::SceneObject& scene = Make(
        "scene:\n"
        "  + UITimerView _timerUpdater scene, _timerTextElement time\n"
        "  + UIUpdater\n"
        "  time: Label\n");
    UITimerView& view = *scene.Get<UITimerView>();
    engine::SceneObject& label = *scene.Child("time");
    std::string Shown() { return label.IsOn() ? label.Get<engine::Label>()->text : "nothing"; }
};

TEST_F(UITimerViewTest, TellsTheTimeEachSecondUntilItIsOver) {
    Countdown event(150);
    view.SetDataProvider(&event);
    world.Step();
    EXPECT_EQ(Shown(), "149");
    world.Steps(50);
    EXPECT_EQ(Shown(), "149");
    world.Steps(20);
    // 150 - 88 = 62, so the label was written again at step 62, about a second after the first
    // time, and not since.
    EXPECT_EQ(Shown(), "88");
    event.end = 400;
    event.OnUpdateEvent();  // it lasts longer
    // This is step 72, and 400 - 72 = 328: the event brings the new time without waiting for the
    // second to end.
    world.Step();
    EXPECT_EQ(Shown(), "328");
    EXPECT_EQ(event.ended, 0);
    world.Steps(400);
    EXPECT_EQ(Shown(), "nothing");
    EXPECT_EQ(event.ended, 1);
}

TEST_F(UITimerViewTest, ListensToOneAtATime) {
    Countdown over(0);
    view.SetDataProvider(&over);
    // Its end is already past, so it is told at once, before the world has made a step.
    EXPECT_EQ(over.ended, 1);
    EXPECT_EQ(Shown(), "nothing");
    {
        Countdown next(100);
        view.SetDataProvider(&next);
        // The view has moved on to the next provider, so word from the old one must neither change
        // the label nor end it twice.
        over.OnUpdateEvent();
        world.Step();
        EXPECT_EQ(Shown(), "99");
        EXPECT_EQ(over.ended, 1);
    }
    world.Steps(70);  // the next one has gone without a word
    EXPECT_EQ(Shown(), "nothing");
}

}  // namespace ui
