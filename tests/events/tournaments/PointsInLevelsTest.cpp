#include "events/EventController.h"
#include "events/tournaments/points/TournamentMatch3TaskLogicPart.h"
#include "match3/powerups/MapExplosion.h"
#include "match3/powerups/MixExplosion.h"
#include "settings/levels/LevelLists.h"
#include "tests/game/PlayedGame.h"

namespace events {

// What a level brings at the table of a tournament.
class PointsInLevelsTest : public game::PlayedGame {
protected:
    void Run(const std::string& logic) {
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items Party\n");
        Write("Party",
              "TournamentEventItem\n  id Party\n  parts\n    - TournamentPart type _day3\n    - " +
                  logic + "\n");
        StartAgain(Saved::No);
        GoTo("VelmScene");
        EventController::Instance()->StartLocally("Party", 100000, 0);
        Logic().StartLevel();
    }
    template <class Kind = TournamentPointsPart>
    static Kind& Logic() {
        return *Party().GetPart<Kind>();
    }
    static TournamentEventItem& Party() {
        return dynamic_cast<TournamentEventItem&>(*EventController::Instance()->GetByKey("Party"));
    }
    static int AtTheTable() { return Party().GetPart<TournamentPart>()->Scores; }

    std::vector<settings::LevelReward> rewards;
};

TEST_F(PointsInLevelsTest, ComeFromPowerUpsAndTheWin) {
    Run("TournamentMatch3TaskLogicPart winLevelScore 50");
    auto& logic = Logic<TournamentMatch3TaskLogicPart>();
    const int& points = logic.CurrentScores().Value();
    logic.OnBomb(1, match3::MapExplosion(), nullptr);
    logic.OnBomb(1, match3::MapExplosion(), nullptr);
    logic.OnRocket(nullptr);
    logic.OnRainbow(false, nullptr);
    logic.UseBooster(core::BoosterType::Hammer, 1, nullptr);
    EXPECT_EQ(points, 20 + 20 + 20 + 25);
    logic.OnBomb(2, match3::MixExplosion(2, 1, match3::MixExplosion::Swapped::Across), nullptr);
    logic.OnRainbow(true, nullptr);
    EXPECT_EQ(points, 85 + 100 + 100);

    logic.SendRewardsBeforeConvert(rewards);
    logic.OnBomb(0);  // was left on the board
    EXPECT_EQ(AtTheTable(), 0);
    logic.SendRewardsAfterConvert(rewards);
    EXPECT_EQ(AtTheTable(), 285 + 50 + 10);
}

TEST_F(PointsInLevelsTest, AreKeptWithTheWinAndStayBehindWithoutOne) {
    for (const bool isWon : {false, true}) {
        Run("TournamentMatchRainbowsLogic");
        auto& pinwheels = dynamic_cast<match3::IRainbowHandler&>(Logic());
        pinwheels.OnRainbow(true, nullptr);
        if (isWon) {
            Logic().SendRewardsBeforeConvert(rewards);
            pinwheels.OnRainbow(nullptr);
        }
        StartAgain(Saved::Yes);  // the game ends while moves still become coins
        GoTo("VelmScene");
        EXPECT_EQ(AtTheTable(), isWon ? 3 : 0);
    }
}

TEST_F(PointsInLevelsTest, AreGoneOnceThePlayerLeaves) {
    Run("TournamentMatchRainbowsLogic");
    EXPECT_FALSE(Logic().CanShow());
    dynamic_cast<match3::IRainbowHandler&>(Logic()).OnRainbow(false, nullptr);
    EXPECT_TRUE(Logic().CanShow());
    bool hasLeft = false;
    Logic().Exit([&] { hasLeft = true; }, [] {});
    EXPECT_TRUE(hasLeft);
    EXPECT_EQ(Logic().CurrentScores().Value(), 0);
}

TEST_F(PointsInLevelsTest, AreOneForEachWin) {
    Run("TournamentWinMatch3TaskLogic");
    for (int wins = 1; wins <= 2; ++wins) {
        Wait(60);
        Logic().StartLevel();
        Logic().SendRewardsBeforeConvert(rewards);
        Logic().SendRewardsAfterConvert(rewards);
        EXPECT_EQ(AtTheTable(), wins);
    }
}

}  // namespace events
