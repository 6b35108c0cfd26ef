/*
 * Drives the whole game with scripted steps to check when windows the player did not ask for
 * appear: on a return from other windows, or at a later start. Each Start is one run that ends
 * with its scope, and a later Start with the same device name continues from what the earlier run
 * left.
 */
#include "ui/windows/UnaskedWindows.h"

#include "engine/base/Clock.h"
#include "events/EventController.h"
#include "tests/flow/WholeGame.h"

namespace ui {

class Unasked : public flow::WholeGame {
protected:
    void Ask() {
        UnaskedWindows::Add([this] { ++asked; });
    }
    int asked = 0;

    static bool IsOpen(const char* window) {
        // The lookup gives null for a window not made yet, and a made one may be hidden, so both
        // count as not open.
        const auto* made = UIMainController::FindMadeWindow(window);
        return made && made->IsWindowVisible();
    }
};

TEST_F(Unasked, WaitForTheNextReturnAfterTwoWindows) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    Do("reach 21\nwait 2\nskip\ntaught\nopen MailPopup\n");
    Ask();
    game.Wait(3);
    EXPECT_EQ(asked, 0);  // over no other
    Do("key Escape\nwait 3\n");
    EXPECT_EQ(asked, 1);

    // Here the popup closes before the request is added, so ten idle seconds leave the count at 1;
    // the return from the level raises it to 2.
    Do("open MailPopup\nwait 1\nkey Escape\nwait 1\n");
    Ask();
    game.Wait(10);
    EXPECT_EQ(asked, 1);
    Do("press level\nsee TasksForLevel\npress TasksForLevel/panel/start\nsee TaskPanel\nwait "
       "6\nwin\n"
       "see LevelComplete\npress LevelComplete/panel/buttons/continue\nsee GameUI\nwait 3\n");
    EXPECT_EQ(asked, 2);
}

TEST_F(Unasked, ComeAtTheNextStartWhenTheGameWasClosedFirst) {
    for (const std::string back :
         {"", "press LevelComplete/panel/buttons/continue\nsee GameUI\n"}) {
        // Separate names keep the second case from inheriting the first one's progress.
        const std::string device = back.empty() ? "closed in the level" : "closed in the park";
        SCOPED_TRACE(device);
        {
            Start game(*this, device);
            ASSERT_TRUE(game.ReachesThePark());
            Do("reach 14\nwait 1\nskip\ntaught\npress level\nsee TasksForLevel\n"
               "press TasksForLevel/panel/start\nsee TaskPanel\nwait 6\nwin\nsee LevelComplete\n" +
               back);
        }
        // The first start shows the window and the second must not, so it comes once.
        for (const bool isDue : {true, false}) {
            Start game(*this, device);
            ASSERT_TRUE(game.ReachesThePark());
            EXPECT_EQ(StepUntil([] { return IsOpen("FacebookSignIn"); }, 10), isDue);
        }
    }
}

TEST_F(Unasked, RemindOnTheNextDayWhenTheGameWasClosedFirst) {
    const double tomorrow = static_cast<double>(engine::Clock::Now() + engine::Clock::Day + 60);
    {
        Start game(*this, "phone");
        ASSERT_TRUE(game.ReachesThePark());
        Do("reach 15\nwait 1\nevent OneDuck 9\nwait 1\nskip\nsee OneDuckPopupOneDuck\n"
           "key Escape\nopen MailPopup\n");
        // The day changes while MailPopup is still open, and the run ends without closing it,
        // leaving the reminder for the next start.
        engine::Clock::UseVirtual(tomorrow);
        events::EventController::Instance()->UpdateEvents();
        game.Wait(2);
        game.world.SetPaused(true);
    }
    for (const bool isDue : {true, false}) {
        // Both passes use the same time, so the second checks that the reminder does not repeat
        // that day.
        engine::Clock::UseVirtual(tomorrow + 60);
        Start game(*this, "phone");
        ASSERT_TRUE(game.ReachesThePark());
        EXPECT_EQ(StepUntil([] { return IsOpen("OneDuckPopupOneDuck"); }, 10), isDue);
    }
}

}  // namespace ui
