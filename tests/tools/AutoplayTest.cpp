#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/data/Assets.h"
#include "engine/data/Outline.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/files/LevelText.h"
#include "match3/moves/SessionAssistant.h"
#include "tools/autoplayer/LevelCurve.h"
#include "tools/autoplayer/LevelNames.h"
#include "tools/autoplayer/LevelTrial.h"

namespace tools {

class LoadedLevels {
protected:
    LoadedLevels() { assets::AssetBundlesLoader::LoadShippedBundles(); }

    engine::World world;  // the bundles'; each run has its own

    static match3::FieldData Read(const std::filesystem::path& file) {
        return match3::ReadLevelText(
            engine::ParseOutline(*engine::Files::Read(file), file.string()));
    }

    static std::string Moves(const LevelTrial& trial) {
        std::string text = trial.run.progress.SerializeToJson().Write();
        for (const auto& [from, to] : trial.run.moves) {
            text += engine::Format(" {0},{1}-{2},{3}", from.x, from.y, to.x, to.y);
        }
        return text;
    }
};

class EachLevel : public testing::TestWithParam<std::filesystem::path>, protected LoadedLevels {};

TEST_P(EachLevel, IsPlayedToItsEndTenTimes) {
    const int faults = engine::CountDataProblems();
    const match3::FieldData level = Read(GetParam());
    int won = 0;
    for (int seed = 1; seed <= 10; ++seed) {
        const Bot::Choice choices[]{Bot::Choice::Best, Bot::Choice::Any, Bot::Choice::Blasts};
        LevelTrial trial(level, seed, {.choice = choices[seed % std::size(choices)]});
        EXPECT_EQ(trial.hungBy, "") << "seed " << seed;
        won += trial.run.won;
    }
    const bool hasNoEnd = level.Parts().size() > 1;  // but that of its moves
    EXPECT_EQ(won > 0, !hasNoEnd);
    EXPECT_EQ(engine::CountDataProblems(), faults);
}

// Nobody looks at a board on which nothing has changed. It must play as if everybody did.
TEST_P(EachLevel, IsPlayedTheSameWithoutShortcuts) {
    const match3::FieldData level = Read(GetParam());
    const std::string moves = Moves(LevelTrial(level, 3));
    match3::BoardChanges::SetTrusted(false);
    const std::string plain = Moves(LevelTrial(level, 3));
    match3::BoardChanges::SetTrusted(true);
    EXPECT_EQ(moves, plain);
}

INSTANTIATE_TEST_SUITE_P(Autoplay, EachLevel,
                         testing::ValuesIn(engine::Files::List("tests/match3/autoplay", ".level")),
                         [](const auto& file) {
                             std::string name = file.param.stem().string();
                             std::ranges::replace(name, '-', '_');
                             return name;
                         });

class Autoplay : public testing::Test, protected LoadedLevels {};

TEST_F(Autoplay, FindsLevelsByTheNamesThatTheirMakersUse) {
    EXPECT_EQ(LevelNames::Find("12")->type, core::Match3Type::Default);
    EXPECT_EQ(LevelNames::Find("12")->number, 12);
    EXPECT_EQ(LevelNames::Find("OneDuck 3")->key, "OneDuck");
    EXPECT_EQ(LevelNames::Find("OneDuck 3")->number, 3);
    for (const char* other : {"", "levels", "OneDuck", "NoLine 3", "crates.level", "12 x"}) {
        EXPECT_FALSE(LevelNames::Find(other)) << other;
    }
    EXPECT_EQ(LevelNames::List("OneDuck").back(), "OneDuck 9");
    EXPECT_EQ(LevelNames::List("levels").front(), "1");
    EXPECT_GT(LevelNames::List("lines").size(), LevelNames::List("levels").size());
    EXPECT_TRUE(LevelNames::List("crates.level").empty());
}

TEST_F(Autoplay, TriesOnceWhatTheBoardRefuses) {
    const match3::FieldData level =
        match3::ReadLevelText(engine::ParseOutline("colours o a b l\ngoal1 0 9\nfield\n  ? ? ? ? "
                                                   "?\n  ? ? BBB* ? ?\n  ? ? ? ? ?\n  ? ? ? ? ?\n",
                                                   "an iced bomb"));
    LevelTrial trial(level, 1);
    EXPECT_TRUE(trial.run.won);
    EXPECT_GT(trial.run.refused, 0);
}

TEST_F(Autoplay, NeedsMoreMovesWhenItSeesLess) {
    const match3::FieldData level = Read("tests/match3/autoplay/crates.level");
    std::vector<int> moves;
    for (int sees : {0, 5, 1}) {
        int& sum = moves.emplace_back();
        for (int seed = 1; seed <= 20; ++seed) {
            sum += LevelTrial(level, seed, {.sees = sees}).run.movesNeeded;
        }
    }
    EXPECT_LT(moves[0], moves[1]);
    EXPECT_LT(moves[1], moves[2]);
}

TEST_F(Autoplay, JudgesALevelByItsPlaceAndNotByChance) {
    const LevelCurve::Band band{60, 80};
    EXPECT_EQ(band.Judge(70, 100), "");
    EXPECT_EQ(band.Judge(55, 100), "") << "a hundred games may say so of a fair level";
    EXPECT_EQ(band.Judge(55, 1000), "harder than 60 to 80 %");
    EXPECT_EQ(band.Judge(95, 100), "easier than 60 to 80 %");
    auto casual = [](int level) { return LevelCurve::Of({.number = level}).casual; };
    EXPECT_LT(casual(30).most, casual(29).least) << "a hard one";
    EXPECT_GT(casual(31).least, casual(32).least) << "a present behind it";
}

TEST_F(Autoplay, JudgesNoRaceByItsWins) {
    const PlayedByPeople played({.level = "SeamlessAnimal 1", .times = 1});
    EXPECT_THAT(played.Row(), testing::Not(testing::HasSubstr("<-")));
}

TEST_F(Autoplay, SaysWhoKeepsTheBoardFromGoingOn) {
    struct Sleeper : engine::Referable {
        match3::BusyHold hold;
        void Sleep() { hold = match3::SessionAssistant::matching.Take("sleeper"); }
    } sleeper;
    match3::SessionAssistant::OnSessionStart.Add(&sleeper, &Sleeper::Sleep);
    LevelTrial trial(Read("tests/match3/autoplay/plain.level"), 1);
    EXPECT_THAT(trial.hungBy, testing::StartsWith("matching 1: sleeper 1\n"));
}

TEST_F(Autoplay, PlaysAWonLevelAgainAndTellsOfEachRun) {
    LevelStat& stat = LevelStat::CreateInstance(false);
    engine::SceneObject& board =
        engine::Assets::Get<engine::Template>("match3:scenes/Board")->Make();
    match3::LevelLoadController::LoadLevel(1);
    Bot& bot = board.Add<Bot>();
    bot.LevelsLimits = {{.levelNum = 1, .movesLimit = 90}, {.levelNum = 1, .movesLimit = 10}};
    bot.Work();
    world.Steps(600 * engine::Time::StepsPerSecond);
    EXPECT_FALSE(bot.IsWorking());
    ASSERT_TRUE(stat.GetDataForLevel(1));
    EXPECT_THAT(*stat.GetDataForLevel(1),
                testing::ElementsAre(testing::Field(&LevelStat::LevelProgress::movesLimit, 90),
                                     testing::Field(&LevelStat::LevelProgress::movesLimit, 90)));
    EXPECT_THROW(bot.Work(), std::logic_error);
}

TEST_F(Autoplay, PlaysTheSameAgainDrawnOrNot) {
    for (const char* file : {"crates", "panther-trail", "three-meadows"}) {
        const match3::FieldData level =
            Read(engine::Format("tests/match3/autoplay/{0}.level", file));
        const std::string moves = Moves(LevelTrial(level, 5));
        EXPECT_EQ(Moves(LevelTrial(level, 5)), moves);
        EXPECT_EQ(Moves(LevelTrial(level, 5, {}, "match3:scenes/Match3")), moves);
        EXPECT_NE(Moves(LevelTrial(level, 6)), moves);
    }
}

}  // namespace tools
