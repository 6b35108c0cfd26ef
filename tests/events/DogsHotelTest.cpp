#include "events/EventController.h"
#include "events/hotel/DogsHotel2SpecialEventItem.h"
#include "game/Purse.h"
#include "tests/game/PlayedGame.h"

namespace events {

// Three goals of one, two and three hours, which bring 10, 20 and 30 coins, for four days.
class DogsHotelTest : public game::PlayedGame {
protected:
    static constexpr int Hour = 3600;
    static constexpr int Day = 24 * Hour;

    DogsHotelTest() {
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items Salon\n");
        WriteSalon({5, 1, 3});
        StartAgain(Saved::No);
        GoTo("VelmScene");
        Run();
        Salon().Launch();
    }

    // Goal 5 takes three hours, 3 takes two, and 1 one.
    void WriteSalon(const std::vector<int>& goals) {
        std::string text =
            "DogsHotel2SpecialEventItem\n  id Salon, saveKey salon\n  parts\n"
            "    - DogsHotel2EventPart\n      Rewards\n";
        for (const int goal : goals) {
            const int hours = (goal + 1) / 2;
            text += engine::Format(
                "        - RewardIndex {0}, WaitTime {1}\n          Pack\n"
                "            - {2} products/Coins\n",
                goal, hours * Hour, hours * 10);
        }
        Write("Salon", text);
    }

    static void Run() { Events().StartLocally("Salon", 4 * Day, 0); }
    void GoOn(double secondsLater, Saved saved = Saved::Yes) {
        StartAgain(saved, secondsLater);
        GoTo("VelmScene");
        Events().UpdateEvents();
    }
    // What its window does.
    static void Take() {
        if (Goals().IsGoalReady()) {
            Goals().GiveGoal(ui::UIPopupWindow::Queue::No);
        }
    }
    static EventController& Events() { return *EventController::Instance(); }
    static DogsHotel2SpecialEventItem& Salon() {
        return dynamic_cast<DogsHotel2SpecialEventItem&>(*Events().GetByKey("Salon"));
    }
    static DogsHotel2EventPart& Goals() { return Salon().Goals(); }
};

TEST_F(DogsHotelTest, GoesOnWhoeverEndsTheGameRightAfterItsBeginning) {
    GoOn(Hour, Saved::No);
    EXPECT_TRUE(Goals().IsGoalReady());
}

TEST_F(DogsHotelTest, BringsOneGoalAfterTheOtherAndIsOverWithTheLast) {
    const int before = Coins();
    Salon().Launch();  // a second tap
    for (int hours : {1, 2, 3}) {
        EXPECT_EQ(Goals().GetSecondsLeft(), hours * Hour);
        GoOn(hours * Hour - 10);
        Take();
        EXPECT_EQ(Goals().GetSecondsLeft(), 10);
        Wait(10);
        Take();
        Take();
        EXPECT_EQ(Coins(), before + (hours == 1 ? 10 : hours == 2 ? 30 : 60));
    }
    EXPECT_TRUE(Salon().Ended());
    GoOn(Hour);
    EXPECT_EQ(Coins(), before + 60);
}

TEST_F(DogsHotelTest, CanBeHurriedOnce) {
    Wait(Hour);
    Take();
    Wait(Hour / 2);
    Goals().SkipTime();
    EXPECT_TRUE(Goals().IsGoalReady());
    Take();
    EXPECT_EQ(Goals().GetSecondsLeft(), 3 * Hour);
}

TEST_F(DogsHotelTest, LetsNobodyWaitLongerWhenTheClockIsPutBack) {
    Wait(3 * Hour);
    Take();
    GoOn(-2.5 * Hour);
    EXPECT_EQ(Goals().GetSecondsLeft(), 2 * Hour);
    GoOn(2 * Hour);
    EXPECT_TRUE(Goals().IsGoalReady());
}

TEST_F(DogsHotelTest, PaysAtItsEndWhatWasReadyAndGoesOnWhenTheClockIsPutBack) {
    const int before = Coins();
    GoOn(365.0 * Day);
    EXPECT_TRUE(Salon().IsEventEnd());
    EXPECT_EQ(Coins(), before + 10);
    GoOn(-365.0 * Day);
    EXPECT_EQ(Coins(), before + 10);
}

TEST_F(DogsHotelTest, LosesNothingWhenTheGameIsKilled) {
    const int before = Coins();
    GoOn(Hour);
    GoOn(0, Saved::No);
    ASSERT_TRUE(Goals().IsGoalReady());
    Take();
    GoOn(0, Saved::No);
    Take();
    EXPECT_EQ(Coins(), before + 10);
}

TEST_F(DogsHotelTest, GoesOnWhenAnUpdateHasTakenAGoalOut) {
    Wait(Hour);
    Take();
    const int before = Coins();
    WriteSalon({1, 5});
    GoOn(Hour);
    EXPECT_EQ(Goals().GetSecondsLeft(), Hour);
    Wait(Hour);
    Take();
    EXPECT_EQ(Coins(), before + 30);
    EXPECT_TRUE(Salon().IsEventEnd());
}

TEST_F(DogsHotelTest, BeginsAtOnceTheNextTime) {
    Wait(5 * Day);
    Events().UpdateEvents();
    EXPECT_TRUE(Salon().Ended());
    Run();
    EXPECT_FALSE(Salon().IsEventEnd());
    EXPECT_EQ(Goals().GetSecondsLeft(), Hour);
}

}  // namespace events
