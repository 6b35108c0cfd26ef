/*
 * Plays through a short story and checks how completed quests open the pieces of the day's
 * picture, and when its present is due. The puzzle keeps two sets of pieces: those already applied
 * and the new ones that the quests have opened since. UpdatePuzzleData brings in the progress, and
 * ApplyNewState settles it. The other tests restart the game in between, to see that both sets and
 * the present last.
 */
#include "journal/puzzle/PuzzleSystem.h"

#include "journal/puzzle/PuzzleData.h"
#include "story/quests/QuestSystem.h"
#include "tests/game/PlayedGame.h"

namespace journal {

// The first day has five quests. The settings skip "arrive", and "ring" only ends the day, so
// three count towards the picture; on the second day only "mail" does.
constexpr const char* Story = R"(<story><mainstory><location id="Park">
<chapter id="training" locationindex="1">
  <day><quests>
    <quest id="arrive" questsOnStart="" questsOnFinish=""/>
    <quest id="gate" questsOnStart="" questsOnFinish=""/>
    <quest id="basin" questsOnStart="" questsOnFinish=""/>
    <quest id="cup" questsOnStart="" questsOnFinish=""/>
    <quest id="ring" questsOnStart="" questsOnFinish="NEXTDAY"/>
  </quests></day>
  <day><quests>
    <quest id="mail" questsOnStart="" questsOnFinish=""/>
    <quest id="shift" questsOnStart="" questsOnFinish="NEXTDAY"/>
  </quests></day>
</chapter></location></mainstory></story>)";

class PuzzleSystemTest : public game::PlayedGame {
protected:
    PuzzleSystemTest() {
        engine::Files::Write(folder.path / "content/settings/quests.xml", Story);
        Write("PuzzleDatabase", R"(PuzzleDatabase QuestsToSkip arrive
  Chapters
    - Id training
      Days
        - Id 1, Reward DayPicture
        - Id 2, Reward DayPicture
)");
        // The game has to start again to read the story and the settings written above.
        StartAgain(Saved::No);
    }

    // Asked for anew each time, so that no reference is kept over a restart.
    static PuzzleSystem& Puzzle() { return *PuzzleSystem::Instance(); }
    static int OpenAfter(const std::string& quest) {
        story::QuestSystem::Instance()->GetQuestByName(quest)->Complete();
        Puzzle().UpdatePuzzleData();
        return PuzzleSystem::GetCountOfOpenedPieces(Puzzle().PuzzlePiecesFlagNew());
    }
};

TEST_F(PuzzleSystemTest, OpensThePictureAsTheDayGoesOn) {
    EXPECT_EQ(OpenAfter("arrive"), 0);
    // One of three quests opens a third of the eight pieces, rounded down: 8 / 3 gives 2. Two
    // quests give 16 / 3, so 5, and all three give 8.
    EXPECT_EQ(OpenAfter("gate"), 2);
    EXPECT_FLOAT_EQ(Puzzle().GetPieceProgress(), 1 / 3.f);
    EXPECT_EQ(OpenAfter("basin"), 5);
    EXPECT_FALSE(Puzzle().IsNeedShowReward());
    EXPECT_EQ(OpenAfter("cup"), 8);
    EXPECT_TRUE(Puzzle().IsNeedShowReward());
    // The end of the day moves the puzzle on to the next picture, which has no pieces yet. There
    // "mail" is the only quest that counts and opens all eight at once.
    EXPECT_EQ(OpenAfter("ring"), 0);
    EXPECT_FALSE(Puzzle().IsNeedShowReward());
    EXPECT_EQ(OpenAfter("mail"), 8);
}

TEST_F(PuzzleSystemTest, KeepsItsPiecesOverARestart) {
    OpenAfter("gate");
    Puzzle().ApplyNewState();
    // Not applied this time, so the two sets differ and the save cannot pass by keeping just one
    // of them.
    OpenAfter("basin");
    const int seen = Puzzle().PuzzlePiecesFlag();
    const int open = Puzzle().PuzzlePiecesFlagNew();
    StartAgain(Saved::Yes);
    EXPECT_EQ(Puzzle().PuzzlePiecesFlag(), seen);
    EXPECT_EQ(Puzzle().PuzzlePiecesFlagNew(), open);
}

// Else the present could be had again, or never.
TEST_F(PuzzleSystemTest, RemembersWhetherThePlayerHasThePresent) {
    OpenAfter("gate");
    OpenAfter("basin");
    OpenAfter("cup");
    StartAgain(Saved::Yes);
    EXPECT_TRUE(Puzzle().IsNeedShowReward());
    // This is what marks the present as given; the restart before it has left it due.
    Puzzle().ApplyNewState();
    StartAgain(Saved::Yes);
    EXPECT_FALSE(Puzzle().IsNeedShowReward());
}

TEST_F(PuzzleSystemTest, KeepsThePresentForWhoLeavesBeforeItIsGiven) {
    OpenAfter("gate");
    OpenAfter("basin");
    OpenAfter("cup");
    // Showing all the pieces is not enough: without ApplyNewState the present stays due.
    for (int piece = 0; piece < PuzzleSystem::PUZZLE_PIECES_COUNT; ++piece) {
        Puzzle().ShowPiece(piece);
    }
    StartAgain(Saved::Yes);
    EXPECT_TRUE(Puzzle().IsNeedShowReward());
}

}  // namespace journal
