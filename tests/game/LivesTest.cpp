#include "core/util/DateTimeUtils.h"
#include "game/Boosters.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/save/ProgressData.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "tests/game/PlayedGame.h"

namespace game {

using testing::ElementsAre;

class LivesTest : public PlayedGame {
protected:
    static constexpr int Minute = 60;

    void SetLives(int lives, int minutesToNext) {
        Progress().Hearts = lives;
        Progress().WaitingForNextHeart = true;
        Progress().NextHeartRecoveryTime =
            core::DateTimeUtils::GetCurrentTime() + minutesToNext * Minute;
    }

    // A level was begun, and the game closed in the middle of it.
    void LeaveALevelUnfinished(core::Match3Type type = core::Match3Type::Default) {
        LevelLines::Instance()->Match3Entered(true);
        LevelLines::Instance()->Match3LevelStarted(true);
        Place::SetLevel({.type = type});
        session->world.SetPaused(true);
        Place::SetLevel({});
    }
};

TEST_F(LivesTest, ComeBackWhileTheGameIsClosed) {
    struct Case {
        int lives, minutesToNext, minutesAway, livesThen;
        std::int64_t secondsToAll;  // 0: all are there
    };
    for (const Case& c : std::initializer_list<Case>{{2, 30, 100, 5, 0},
                                                     {0, 30, 70, 2, 80 * Minute},
                                                     {0, 30, 600, 5, 0},
                                                     {4, 30, 30, 4, 0 * Minute},
                                                     {4, 30, 20, 4, 10 * Minute}}) {
        SetLives(c.lives, c.minutesToNext);
        StartAgain(Saved::Yes, c.minutesAway * Minute);
        EXPECT_EQ(Lives::Instance()->GetHearts(), c.livesThen);
        std::int64_t all = 0;
        bool waits = Lives::Instance()->IsWaitingForNextHeart(all);
        EXPECT_EQ(waits, c.livesThen < 5);
        EXPECT_EQ(waits ? all - core::DateTimeUtils::GetCurrentTime() : 0, c.secondsToAll);
    }
}

// Also for who closes the game before he puts it right again.
TEST_F(LivesTest, AreWithoutEndNoLongerWhenTheClockIsPutBack) {
    constexpr int Hour = 60 * Minute;
    StartAgain(Saved::Yes);
    Lives::Instance()->UseInfinityLives(Hour);
    Boosters::Instance()->ActivateUnlimBooster(core::BoosterType::Hammer, Hour);
    Wait(-72 * Hour);
    for (int start = 0; start < 2; ++start) {
        EXPECT_EQ(Lives::Instance()->GetInfinityLivesTimeLeft(), Hour);
        EXPECT_EQ(Boosters::Instance()->GetUnlimBoosterSecondsLeft(core::BoosterType::Hammer),
                  Hour);
        StartAgain(Saved::Yes);
    }
}

TEST_F(LivesTest, EachThatComesBackIsToldAndReported) {
    SetLives(3, 1);
    std::vector<int> told;
    Lives::Instance()->HeartsChanged.Add(&recorder,
                                         [&](const auto& change) { told.push_back(change.New); });
    Wait(60);
    EXPECT_THAT(told, ElementsAre());
    Wait(1);
    Wait(1800);
    EXPECT_THAT(told, ElementsAre(4, 5));
    EXPECT_THAT(recorder.Texts(), ElementsAre("Lives 1 of 4", "Lives 1 of 5"));
}

TEST_F(LivesTest, ALevelLeftUnfinishedCostsOneOnce) {
    LeaveALevelUnfinished();
    StartAgain(Saved::No);
    EXPECT_EQ(Lives::Instance()->GetHearts(), 4);
    EXPECT_TRUE(LevelLines::Instance()->wasLoadedFromMatch3);
    EXPECT_EQ(LevelLines::Instance()->GetMatch3Fails(), 1);
    EXPECT_EQ(LevelLines::Instance()->sessionAttempts, 10);
    StartAgain(Saved::No);  // killed before that was saved: the same attempt
    EXPECT_EQ(Lives::Instance()->GetHearts(), 4);
    StartAgain(Saved::Yes);
    EXPECT_EQ(Lives::Instance()->GetHearts(), 4);
    EXPECT_EQ(LevelLines::Instance()->GetMatch3Fails(), 1);
}

TEST_F(LivesTest, ALevelLeftUnfinishedIsChargedOnceAlsoWhenTheSaveIsReadAnew) {
    LevelLines::Instance()->Match3LevelStarted(true);
    for (int i = 0; i < 2; ++i) {
        Game().SoftReset(Start::NewSave);
        EXPECT_FALSE(GameController::GameStarted());
        GoTo("VelmScene");
        EXPECT_TRUE(GameController::GameStarted());
        EXPECT_EQ(Lives::Instance()->GetHearts(), 4);
    }
}

TEST_F(LivesTest, LevelsOfEventsWithTheirOwnCurrencyCostNone) {
    LeaveALevelUnfinished(core::Match3Type::EventWithOwnCurrency);
    StartAgain(Saved::No);
    EXPECT_EQ(Lives::Instance()->GetHearts(), 5);
    EXPECT_EQ(LevelLines::Instance()->GetMatch3Fails(), 1);
}

TEST_F(LivesTest, UnlimitedOnesEndOnTheSecond) {
    std::vector<bool> told;
    Lives::Instance()->OnIsInfiniteLivesChange.Add(&recorder, [&](bool on) { told.push_back(on); });
    Progress().Hearts = 1;
    Lives::Instance()->UseInfinityLives(3600);
    EXPECT_EQ(Lives::Instance()->GetHearts(), 5);
    EXPECT_FALSE(Lives::Instance()->TrySubstractHeart());
    EXPECT_EQ(LevelLines::Instance()->GetLosingStreakValue(), 1);
    Lives::Instance()->UseInfinityLives(3600);
    EXPECT_EQ(Lives::Instance()->GetInfinityLivesTimeLeft(), 7200);
    Wait(7200);
    EXPECT_TRUE(Lives::Instance()->IsInfiniteLives());
    Wait(1);
    EXPECT_FALSE(Lives::Instance()->IsInfiniteLives());
    EXPECT_TRUE(Lives::Instance()->TrySubstractHeart());
    EXPECT_THAT(told, ElementsAre(true, true, false));
}

TEST_F(LivesTest, WhatIsLeftOfUnlimitedOnesOutlastsARestart) {
    Lives::Instance()->UseInfinityLives(3600);
    StartAgain(Saved::Yes, 600);
    Lives::Instance()->UseInfinityLives(60);
    EXPECT_EQ(Lives::Instance()->GetInfinityLivesTimeLeft(), 3060);
}

TEST_F(LivesTest, AClockThatWasSetBackChangesNothing) {
    SetLives(1, 30);
    Lives::Instance()->UseInfinityLives(3600);
    Progress().Hearts = 1;
    Boosters::Instance()->ActivateUnlimBooster(core::BoosterType::Hammer, 3600);
    session->world.SetPaused(true);
    engine::Clock::UseVirtual(Begin - 24 * 60 * Minute);
    session->world.SetPaused(false);
    session->world.Step();
    EXPECT_EQ(Lives::Instance()->GetInfinityLivesTimeLeft(), 3600);
    EXPECT_EQ(Boosters::Instance()->GetUnlimBoosterSecondsLeft(core::BoosterType::Hammer), 3600);
    EXPECT_EQ(Lives::Instance()->GetHeartRecoveryTimeLeft(), 30 * Minute);
}

TEST_F(LivesTest, StayBetweenNoneAndTheMost) {
    Lives::Instance()->AddHearts(3);
    EXPECT_EQ(Lives::Instance()->GetHearts(), 5);
    Lives::Instance()->SetMaxHearts(8);
    Lives::Instance()->AddHearts(10);
    EXPECT_EQ(Lives::Instance()->GetHearts(), 8);
    Progress().Hearts = 1;
    EXPECT_TRUE(Lives::Instance()->TrySubstractHeart());
    EXPECT_FALSE(Lives::Instance()->TrySubstractHeart());
    EXPECT_EQ(Lives::Instance()->GetHearts(), 0);
}

}  // namespace game
