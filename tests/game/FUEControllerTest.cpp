#include "game/FUEController.h"

#include "game/save/FUEData.h"
#include "game/save/SavePart.h"
#include "tests/game/PlayedGame.h"

namespace game {

// Tutorials that wait for the player in the park.
class FUEControllerTest : public PlayedGame {
protected:
    FUEControllerTest() {
        auto after = [this](int level) { return [this, level] { return wonLevel >= level; }; };
        FUEController::Instance()->_schedulableFUEs = {
            {"gate", after(3), [this] { return isGateOpen; }},
            {"stalls", after(5), [] { return true; }},
            {"photographs", after(5), [] { return true; }},
        };
    }

    void Win(int level) {
        wonLevel = level;
        FUEController::Instance()->TryScheduleNewFUE();
    }
    // "" when nothing is shown.
    static std::string ComeBack() {
        std::string shown;
        FUEController::Instance()->TryShowScheduledFUE(
            [&](const SchedulableFUE& tutorial) { shown += tutorial.Name; });
        return shown;
    }

    int wonLevel = 0;
    bool isGateOpen = false;
};

TEST_F(FUEControllerTest, ShowsOneAtATimeInTheirOrder) {
    EXPECT_EQ(ComeBack(), "");
    Win(5);
    EXPECT_EQ(ComeBack(), "stalls");
    EXPECT_EQ(ComeBack(), "photographs");
    EXPECT_EQ(ComeBack(), "");
}

TEST_F(FUEControllerTest, WaitsUntilWhatItShowsIsThere) {
    Win(3);
    Win(4);
    EXPECT_EQ(ComeBack(), "");
    isGateOpen = true;
    EXPECT_EQ(ComeBack(), "gate");
    EXPECT_EQ(ComeBack(), "");
}

// It must not take the turn of the next one.
TEST_F(FUEControllerTest, PassesOverWhatThePlayerHasHad) {
    Win(5);
    game::Saved<FUEData>().SaveFue("stalls");
    EXPECT_EQ(ComeBack(), "photographs");
}

// The window of a won level offers the next one only while the park has no tutorial to show.
TEST_F(FUEControllerTest, IsDueOnlyIfTheParkWouldShowIt) {
    const FUEController& tutorials = *FUEController::Instance();
    FUEController::ScheduleFUE(FUEController::GetUnlockBoosterFUEKey(core::BoosterType::TwoBombs));
    Win(3);  // the gate is closed
    EXPECT_FALSE(tutorials.IsAnyFUEDue());
    Win(5);
    game::Saved<FUEData>().SaveFue("photographs");
    EXPECT_TRUE(tutorials.IsAnyFUEDue());
    game::Saved<FUEData>().SaveFue("stalls");
    EXPECT_FALSE(tutorials.IsAnyFUEDue());
}

}  // namespace game
