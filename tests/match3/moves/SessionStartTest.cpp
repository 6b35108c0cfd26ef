#include "engine/scene/Template.h"
#include "game/Boosters.h"
#include "game/LevelLines.h"
#include "match3/board/FieldAssistant.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/files/LevelText.h"
#include "match3/levels/mechanics/MechanicInLevel.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "tests/game/PlayedGame.h"

namespace match3 {

// A player's game with a board.
class LevelStart : public game::PlayedGame {
protected:
    LevelStart() {
        std::filesystem::create_directory_symlink(engine::Content::DefaultRoot() / "match3",
                                                  folder.path / "content/match3");
        StartAgain(Saved::Yes);
        engine::Random::Seed(1);
        engine::Assets::Get<engine::Template>("match3:scenes/Board")->Make();
    }

    void Open(const std::string& rows, const settings::LevelBalance& balance) {
        LevelLoadController::LoadLevel(
            ReadLevelText(engine::ParseOutline("colours o a b l g\ngoal1 1 50\nfield\n" + rows,
                                               "the test's board")),
            balance);
        session->world.Step();
    }
    static long Count(Chip::PowerupType powerup) {
        return std::ranges::count(FieldAssistant::Main().allChips, powerup, &Chip::powerup);
    }
    void Choose(core::BoosterType type) {
        game::Boosters::Instance()->AddBooster(
            type, 2 - game::Boosters::Instance()->GetBoosterCount(type));
        game::Boosters::Instance()->SelectBooster(type);
    }
    void MakeMove() {
        SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() - 1);
        session->world.Steps(2);
    }

    static constexpr const char* Room = "  ? ? ? ? ?\n  ? ? ? ? ?\n  ? ? ? ? ?\n  ? ? ? ? ?\n";
};

TEST_F(LevelStart, PlacesChosenBoostersAndChargesThemWithTheFirstMove) {
    Choose(core::BoosterType::TwoBombs);
    Choose(core::BoosterType::DynamiteAndLightning);
    Open(Room, {.steps = 9});
    session->world.Steps(70);
    EXPECT_EQ(Count(Chip::PowerupType::SwapRocket), 2);
    EXPECT_EQ(Count(Chip::PowerupType::Rainbow), 1);
    EXPECT_EQ(Count(Chip::PowerupType::Bomb), 1);
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::TwoBombs), 2)
        << "who leaves now keeps it";
    MakeMove();
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::TwoBombs), 1);
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::DynamiteAndLightning),
              1);
    EXPECT_FALSE(game::Boosters::Instance()->IsAnyBoosterSelected());
    EXPECT_TRUE(game::LevelLines::Instance()->IsMatch3LevelWasStarted());
}

// Killed while its coins are counted, the game would take a life for it.
TEST_F(LevelStart, IsNoFailureWhenTheFirstMoveWins) {
    Open(Room, {.steps = 9});
    SessionAssistant::Logic()->ForceFinish();
    MakeMove();
    EXPECT_FALSE(game::LevelLines::Instance()->IsMatch3LevelWasStarted());
}

TEST_F(LevelStart, WaitsForTheMovesThatALevelAsksFor) {
    Choose(core::BoosterType::Lightning);
    Open(Room, {.steps = 9, .boosterStep = 2});
    MakeMove();
    session->world.Steps(90);
    EXPECT_EQ(Count(Chip::PowerupType::Rainbow), 0);
    MakeMove();
    session->world.Steps(90);
    EXPECT_EQ(Count(Chip::PowerupType::Rainbow), 1);
}

TEST_F(LevelStart, GivesBackWhatHasntComeWhenTheLevelEnds) {
    Choose(core::BoosterType::Lightning);
    Open(Room, {.steps = 9, .boosterStep = 2});
    MakeMove();
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::Lightning), 1);
    SessionAssistant::Main().EndSession();
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::Lightning), 2);
}

TEST_F(LevelStart, GivesBackWhatFindsNoPlace) {
    Choose(core::BoosterType::Lightning);
    Open("  o= b=\n  b= o=\n", {.steps = 9});
    MakeMove();
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::Lightning), 1);
    session->world.Steps(55);
    EXPECT_EQ(Count(Chip::PowerupType::Rainbow), 0);
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::Lightning), 2);
}

TEST_F(LevelStart, HelpsWhoFailsOften) {
    game::LevelLines::Instance()->SetMatch3Fails("", 7);
    Open(Room, {.steps = 9, .d = 80});
    EXPECT_FLOAT_EQ(ChipSet::GetProbability(1), 100);
    game::LevelLines::Instance()->SetMatch3Fails("", 8);
    Open(Room, {.steps = 9, .d = 80});
    EXPECT_FLOAT_EQ(ChipSet::GetProbability(1), 150) << "the goal's colour comes more often";
    EXPECT_FLOAT_EQ(ChipSet::GetProbability(0), 100);
}

TEST_F(LevelStart, KnowsWhatABoardTeaches) {
    Open("  a|  o=\n  b o\n", {.steps = 9});
    EXPECT_TRUE(IsMechanicInLevel("Wall"));
    EXPECT_TRUE(IsMechanicInLevel("Lock1"));
    EXPECT_FALSE(IsMechanicInLevel("Stone"));
    EXPECT_FALSE(IsMechanicInLevel("Snowflake"));
}

}  // namespace match3
