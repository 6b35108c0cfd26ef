#include "game/save/ProgressData.h"

#include "engine/base/Clock.h"
#include "game/save/SaveUserData.h"
#include "tests/TemporaryFolder.h"
#include "tests/game/save/SavedGame.h"

namespace game {

using core::BoosterType;
using core::Match3Type;
using testing::ElementsAre;
using enum core::SoftCurrencyType;

class ProgressDataTest : public testing::Test {
protected:
    ProgressDataTest() { engine::Clock::UseVirtual(1'800'000'000); }

    TemporaryFolder folder;
    SavedGame game{folder.path};
    ProgressData& progress = game.Progress();
};

TEST_F(ProgressDataTest, ANewPlayerHasWhatTheSettingsSay) {
    EXPECT_EQ(progress.Hearts, 5);
    EXPECT_EQ(progress.BuildNumber, 57);
    EXPECT_EQ(progress.Stars(), 0);
    EXPECT_EQ(progress.Coins(), 300);
    EXPECT_EQ(progress.GetCurrency(Food), 4);
    EXPECT_EQ(progress.GetRawCurrency(Food), 4);
    ASSERT_EQ(progress.additionalMatch3Levels.size(), 1u);
    EXPECT_EQ(progress.additionalMatch3Levels[0].level, 3);
}

TEST_F(ProgressDataTest, ACurrencyCountsOnlyWhileThisVersionKnowsIt) {
    std::string error;
    auto json = engine::Json::Parse(
        R"({"progressData":{"Currencys":[{"type":1004,"value":12},{"type":1007,"value":12}]}})",
        error);
    auto save = SaveUserData::Read(*json);
    ProgressData& read = save->progressData;
    EXPECT_FALSE(read.HasCurrency(Event));
    EXPECT_EQ(read.GetRawCurrency(Event), 12);
    EXPECT_THROW(read.AddCurrency(1, Event), std::out_of_range);
    read.SetHiddenCurrency(5, Event);
    EXPECT_EQ(read.GetCurrency(Event), 12);
    EXPECT_EQ(read.Coins(), 7);  // not in the save: as a new player
}

// The game asks for each kind from its first step on.
TEST_F(ProgressDataTest, BoostersThatASaveDoesntKnowComeWithSome) {
    const auto read = [](const std::string& lists) {
        auto json = engine::Json::Parse(R"({"progressData":{)" + lists + "}}");
        return SaveUserData::Read(json.value());
    };
    auto older =
        read(R"("Boosters":[1,2,0,0,0,0,0,0],"BoostersTime":[0,0],"BoostsUsedCounter":[])");
    EXPECT_THAT(older->progressData.Boosters, ElementsAre(1, 2, 0, 0, 0, 0, 0, 0, 3, 3));
    EXPECT_THAT(older->progressData.BoostersTime, testing::SizeIs(10));
    EXPECT_THAT(older->progressData.BoostsUsedCounter, testing::SizeIs(10));
    EXPECT_EQ(read(R"("Boosters":[])")->progressData.GetBooster(BoosterType::CrossRocket), 3);
    EXPECT_EQ(read("")->progressData.GetBooster(BoosterType::CrossRocket), 0);  // a new player
}

TEST_F(ProgressDataTest, FreeBoostersAddUpAndRunOut) {
    progress.ActivateUnlimBooster(BoosterType::Hammer, 3600);
    progress.ActivateUnlimBooster(BoosterType::Hammer, 3600);
    EXPECT_EQ(progress.GetUnlimBoosterSecondsLeft(BoosterType::Hammer), 7200);
    engine::Clock::Advance(7199);
    EXPECT_TRUE(progress.IsActiveUnlimBooster(BoosterType::Hammer));
    engine::Clock::Advance(1);
    EXPECT_FALSE(progress.IsActiveUnlimBooster(BoosterType::Hammer));
    engine::Clock::Advance(500);
    progress.ActivateUnlimBooster(BoosterType::Hammer, 3600);
    EXPECT_EQ(progress.GetUnlimBoosterSecondsLeft(BoosterType::Hammer), 3600);
}

// Neither more nor less of it, however often it happens.
TEST_F(ProgressDataTest, AClockTurnedBackLeavesWhatWasLeft) {
    progress.InfinityLivesFinishTime = 1'800'100'000;
    progress.ActivateUnlimBooster(BoosterType::Glove, 100'000);
    for (std::int64_t now : {1'800'000'000, 1'799'999'980, 1'790'000'000}) {
        engine::Clock::UseVirtual(now);
        progress.Apply();
        progress.Apply();
        EXPECT_EQ(progress.InfinityLivesFinishTime, now + 100'000);
        EXPECT_EQ(progress.GetUnlimBoosterSecondsLeft(BoosterType::Glove), 100'000);
        progress.Update();
    }
}

TEST_F(ProgressDataTest, LinesAndBundlesAreThereOnce) {
    EXPECT_EQ(progress.GetMatch3Data("cats"), nullptr);
    progress.GetMatch3Data("cats", Match3Type::Event).level = 9;
    EXPECT_EQ(progress.GetMatch3Data("cats", Match3Type::Event).level, 9);
    EXPECT_EQ(progress.GetMatch3Data("cats", Match3Type::Business).level, 1);
    EXPECT_EQ(progress.GetMatch3Data("cats")->type, Match3Type::Event);
    progress.Update();
    EXPECT_EQ(progress.additionalMatch3Levels.size(), 3u);
    for (const char* name : {"snow", "", "snow", "sand"}) {
        progress.AddAdditionalBundle(name);
    }
    EXPECT_THAT(progress.b, ElementsAre("snow", "sand"));
    progress.RemoveAdditionalBundle("snow");
    EXPECT_THAT(progress.b, ElementsAre("sand"));
}

}  // namespace game
