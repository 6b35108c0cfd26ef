#include "match3/moves/AfterMove.h"

#include <gtest/gtest.h>

#include "tests/MatchBoard.h"

namespace match3 {

// Writes down when its turn begins and ends.
class Worker : public engine::Component {
    REFLECTED(engine::Component)

    void Join(Turn turn, Moves moves) { AfterMove::Always(*this, turn, moves, &Worker::Work); }

    engine::Routine Work() {
        const std::string& name = Object().Name();
        EXPECT_EQ(SessionAssistant::gravity, 0) << name;
        EXPECT_GT(SessionAssistant::inputLock, 0) << name;
        EXPECT_FALSE(SessionAssistant::CanIGravity() || SessionAssistant::CanISeachSolutions());
        diary += name + " ";
        co_await engine::Seconds(0.2);
        diary += name + ". ";
    }

    static inline std::string diary;
};
class OtherWorker : public Worker {
    REFLECTED(Worker)
};
FIELDS(Worker)
FIELDS(OtherWorker)

class AfterMoves : public testing::Test, protected MatchBoard {
protected:
    AfterMoves() {
        Worker::diary.clear();
        Begin("colours o a b l\nrefill 1 l\nfield\n  a b l b\n  b l o a\n  o o b l\n");
        SessionAssistant::SetMovesCount(20);
    }

    template <class T = Worker>
    T& Make(const std::string& name) {
        return world.Create(name).Add<T>();
    }
    // One that changes nothing but their number.
    static void Move() { SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() - 1); }
    std::string Diary() {
        Settle();
        EXPECT_EQ(SessionAssistant::DescribeBusy(), "");
        return std::exchange(Worker::diary, "");
    }
};

TEST_F(AfterMoves, JobsHaveTheirTurnsOnACalmBoard) {
    Make("honey").Join(Turn::Spreading, Moves::Together);
    Make("belt").Join(Turn::Belts, Moves::Each);
    Make<OtherWorker>("animal").Join(Turn::Lizards, Moves::Each);
    Make("lizard").Join(Turn::Lizards, Moves::Each);
    Make("belt2").Join(Turn::Belts, Moves::Each);
    AnimationAssistant::Main().SwapChipTo(ChipAt(2, 1), Side::Bottom);
    AfterMove::Once(Make("shell"), &Worker::Work);
    EXPECT_EQ(Diary(),
              "shell shell. belt belt2 belt. belt2. animal animal. lizard lizard. honey honey. ");
}

TEST_F(AfterMoves, JobsSayWhatSeveralMovesMean) {
    struct {
        Moves moves;
        const char* afterTwo;
        const char* oneMoreInTheMiddle;
    } cases[]{{Moves::Each, "x x. x x. ", "x x. x x. "},
              {Moves::EachInTime, "x x. x x. ", "x x. x x. "},
              {Moves::Together, "x x. ", "x x. x x. "},
              {Moves::OnlyNewest, "x x. ", "x x x. "}};
    for (auto& [moves, afterTwo, oneMoreInTheMiddle] : cases) {
        Worker& worker = Make("x");
        worker.Join(Turn::Belts, moves);
        Move();
        EXPECT_EQ(SessionAssistant::inputLock > 0, moves == Moves::Each);
        Move();
        EXPECT_EQ(Diary(), afterTwo);
        Move();
        while (Worker::diary.empty()) {
            world.Step();
        }
        Move();
        EXPECT_EQ(Diary(), oneMoreInTheMiddle);
        worker.Object().Destroy();
    }
}

TEST_F(AfterMoves, JobsEndWithTheLevelAndWithWhoseTheyAre) {
    Make("belt").Join(Turn::Belts, Moves::Each);
    Worker& gone = Make("gone");
    gone.Join(Turn::Lizards, Moves::Each);
    Move();
    gone.Object().Destroy();
    EXPECT_EQ(Diary(), "belt belt. ");
    SessionAssistant::SetMovesCount(1);
    EXPECT_EQ(Diary(), "") << "nobody has moved";
    Move();
    world.Steps(100);
    EXPECT_EQ(Worker::diary, "") << "it was the last move";
    EXPECT_EQ(SessionAssistant::processing, 0);
}

TEST_F(AfterMoves, WhatIsSetOffActsOnceAndAfterTheLastMoveToo) {
    SessionAssistant::SetMovesCount(1);
    Worker& walker = Make("walker");
    walker.Join(Turn::Walkers, Moves::Each);
    Move();
    AfterMove::Once(walker, &Worker::Work, Turn::Walkers);
    AfterMove::Once(walker, &Worker::Work, Turn::Walkers);
    AfterMove::Once(Make<OtherWorker>("shell"), &Worker::Work);
    world.Steps(100);
    EXPECT_EQ(Worker::diary, "shell shell. walker walker. ");
}

TEST_F(AfterMoves, JobsKeepThePlayerWaitingWhenTheSessionGoesOn) {
    Make("belt").Join(Turn::Belts, Moves::Each);
    Move();
    SessionAssistant::Main().PauseSession();
    world.Steps(60);
    SessionAssistant::Main().ContinueSession();
    EXPECT_EQ(SessionAssistant::inputLock, 1);
    EXPECT_EQ(Diary(), "belt belt. ");
}

}  // namespace match3
