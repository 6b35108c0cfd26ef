#include "match3/moves/HintAnalyzer.h"

#include <gtest/gtest.h>

#include "tests/MatchBoard.h"

namespace match3 {

class Hints : public testing::Test, protected MatchBoard {
protected:
    static std::string Cells(const Hint& hint) {
        std::string cells;
        for (const engine::Ref<Chip>& chip : hint.Chips()) {
            cells += engine::Format("{0}x{1} ", chip->X(), chip->Y());
        }
        return cells;
    }
};

TEST_F(Hints, ShowTheBestMove) {
    struct {
        const char* what;
        const char* rows;
        const char* cells;
    } cases[]{
        {"none", "  o a b l\n  b l o a\n", ""},
        {"three in line", "  o o b o\n  l a l a\n", "0x1 1x1 3x1 "},
        {"four before three", "  o o b o a\n  a l o b b\n", "0x1 1x1 3x1 2x0 "},
        {"a bomb before any shape", "  o o b o\n  l a l B\n", "3x0 "},
        {"a rocket before a bomb", "  o Ro b o\n  l a l B\n", "1x1 "},
        {"two bombs before a rocket", "  o Ro b BB\n  l a l B\n", "3x0 3x1 "},
        {"a rainbow before them", "  o Ra b BB\n  l a l B\n", "1x1 "},
        {"two rainbows before all", "  o Ra b BB\n  l Ra l B\n", "1x0 1x1 "},
    };
    for (auto& [what, rows, cells] : cases) {
        Begin(std::string("colours o a b l\nfield\n") + rows);
        EXPECT_EQ(Cells(HintAnalyzer().GetHint(field)), cells) << what;
    }
}

TEST_F(Hints, ComeWhenThePlayerWaitsAndGoWithTheNextEvent) {
    Begin("colours o a b l\nfield\n  o o b o\n  l a l a\n");
    SessionAssistant& session = SessionAssistant::Main();
    world.Steps(200);
    EXPECT_FALSE(session.ShownHint());
    world.Steps(60);
    EXPECT_TRUE(session.ShownHint());
    SessionAssistant::RaiseEventCount();
    EXPECT_FALSE(session.ShownHint());
}

// One that was tapped away has shown no move.
TEST_F(Hints, ComeAfterATutorialThoughNothingHasMoved) {
    Begin("colours o a b l\nfield\n  o o b o\n  l a l a\n");
    SessionAssistant& session = SessionAssistant::Main();
    session.showHint = false;
    world.Steps(600);
    EXPECT_FALSE(session.ShownHint());
    session.showHint = true;
    world.Steps(240);
    EXPECT_TRUE(session.ShownHint());
}

}  // namespace match3
