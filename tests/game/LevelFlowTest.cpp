#include "analytics/DTOLevel.h"
#include "core/util/Settings.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "match3/levels/LevelFlow.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "settings/GameSettings.h"
#include "settings/levels/LevelLists.h"
#include "tests/LoggedText.h"
#include "tests/game/PlayedGame.h"

namespace game {

using core::Match3Type;
using match3::LevelLoadController;
using testing::ElementsAre;

class LevelRecorder : public engine::Referable, public analytics::ILevelHandler {
public:
    std::string reported;
    void LevelAbort() override { reported += "abort "; }
    void LevelSet(const analytics::DTOLevel& level) override {
        reported += engine::Format("{0} {1} ", level.key, level.levelId);
    }
};

class LevelFlowTest : public PlayedGame {
protected:
    LevelFlowTest() { Listen(levels); }
    ~LevelFlowTest() { SetLevel(0, Match3Type::Default, ""); }

    static void SetLevel(int number, Match3Type type, const std::string& key) {
        Place::SetLevel({.type = type, .key = key, .number = number});
        LevelLoadController::played.Completed = false;
    }

    LevelRecorder levels;
};

TEST_F(LevelFlowTest, AWinPaysAndLeadsOn) {
    SetLevel(2, Match3Type::Default, "");
    Progress().Match3Level = 2;
    LevelLines::Instance()->SetMatch3Fails("", 3);
    Progress().LosingStreak = 3;
    match3::CompleteMatch3Level(
        {{core::SoftCurrencyType::Coins, 50}, {core::SoftCurrencyType::Stars, 1}});
    EXPECT_THAT(recorder.Texts(),
                ElementsAre("Coins 50 of 350", "Keys 1 of 1", "BoosterHammer 3 of 3"));
    EXPECT_EQ(LevelLines::Instance()->GetMatch3Level(), 3);
    EXPECT_EQ(LevelLines::Instance()->GetMatch3Fails(), 0);
    EXPECT_EQ(LevelLines::Instance()->GetWinningStreakValue(), 1);
    EXPECT_EQ(LevelLines::Instance()->GetLosingStreakValue(), 0);
    EXPECT_FLOAT_EQ(Progress().dynamicPassrateParametr, 0.6f);
    EXPECT_TRUE(LevelLoadController::played.Completed);
    EXPECT_EQ(levels.reported, " 3 ");
}

TEST_F(LevelFlowTest, ATrialPaysNothingAndBringsNobodyFurther) {
    Progress().Match3Level = 3;  // where the hammer is given
    Place::SetLevel({.number = 2, .isTrial = true});
    match3::CompleteMatch3Level({{core::SoftCurrencyType::Coins, 50}});
    EXPECT_THAT(recorder.Texts(), ElementsAre());
    EXPECT_EQ(LevelLines::Instance()->GetMatch3Level(), 3);
    EXPECT_EQ(LevelLines::Instance()->GetWinningStreakValue(), 0);
}

TEST_F(LevelFlowTest, TheMainLineGoesAsFarAsItsList) {
    engine::Files::Write(folder.path / "content/settings_levels/Levels/Match3Levels.xml",
                         "<root><LevelGroupData><LevelGroup type='Default' key=''><LevelData>"
                         "<level file='st001'/><level file='st002'/>"
                         "</LevelData></LevelGroup></LevelGroupData></root>");
    LevelLoadController::_levelsBalance.reset();
    StartAgain(Saved::Yes);
    auto end = [] {
        return core::Settings::Get<settings::GameSettings>().GetMaxMatch3Level(Match3Type::Default,
                                                                               "");
    };
    EXPECT_EQ(end(), 3);

    Write("GameSettings", "GameSettings\n  maxMatch3Levels\n    - type Default, level 2\n");
    StartAgain(Saved::Yes);
    EXPECT_EQ(end(), 2) << "the settings may end it earlier";
}

TEST_F(LevelFlowTest, EachKindOfLevelHasItsLine) {
    struct Case {
        Match3Type type;
        int main, own;
    };
    for (const Case& c : std::initializer_list<Case>{
             {Match3Type::Training, 1, 4}, {Match3Type::Event, 1, 2}, {Match3Type::Test, 2, 1}}) {
        SetLevel(1, c.type, "dogs");
        match3::CompleteMatch3Level({});
        EXPECT_EQ(LevelLines::Instance()->GetMatch3Level(), c.main);
        EXPECT_EQ(LevelLines::Instance()->GetMatch3Level("dogs", c.type), c.own);
    }
    EXPECT_FLOAT_EQ(Progress().dynamicPassrateParametr, 0.5f);
}

TEST_F(LevelFlowTest, ACurrencyThatThePlayerCantHaveDoesntHoldUpTheWin) {
    LoggedText log;
    match3::CompleteMatch3Level({{core::SoftCurrencyType::DiceTickets, 5}});
    EXPECT_THAT(log.text, testing::HasSubstr("DiceTickets"));
    EXPECT_EQ(LevelLines::Instance()->GetMatch3Level(), 2);
}

TEST_F(LevelFlowTest, AWinThatHadNotBeenPaidYetIsPaidOnceByTheNextStart) {
    struct Case {
        Match3Type type;
        std::string key;
        int next;
    };
    int coins = Purse::Instance()->GetCoins();
    for (const Case& c : std::initializer_list<Case>{{Match3Type::Default, "", 2},
                                                     {Match3Type::Training, "dogs", 4}}) {
        SetLevel(1, c.type, c.key);
        LevelLines::Instance()->GetMatch3Level(
            c.key, c.type);  // the line exists from the moment it is played
        Progress().wonRewards = {{core::SoftCurrencyType::Coins, 20},
                                 {core::SoftCurrencyType::Coins, 7}};
        session->world.SetPaused(true);
        SetLevel(0, Match3Type::Default, "");
        coins += 27;
        for (Saved saved : {Saved::No, Saved::Yes, Saved::Yes}) {
            StartAgain(saved);
            EXPECT_EQ(Purse::Instance()->GetCoins(), coins);
            EXPECT_EQ(LevelLines::Instance()->GetMatch3Level(), 2);
            EXPECT_EQ(LevelLines::Instance()->GetMatch3Level(c.key, c.type), c.next);
        }
    }
}

TEST_F(LevelFlowTest, ALevelThatWasOnlyOpenedCostsNothing) {
    LevelLines::Instance()->Match3Entered(true);
    StartAgain(Saved::Yes);
    EXPECT_EQ(levels.reported, "abort ");
    EXPECT_EQ(Lives::Instance()->GetHearts(), 5);
    EXPECT_FALSE(LevelLines::Instance()->IsMatch3Entered());
}

TEST_F(LevelFlowTest, ARaceThatWasCutOffCostsLeavesOnceAndNoLife) {
    constexpr auto Leaves = core::SoftCurrencyType::SeamlessAnimal;
    Progress().SetHiddenCurrency(10, Leaves);
    SetLevel(1, Match3Type::EventWithOwnCurrency, "SeamlessAnimal");
    LevelLines::Instance()->Match3LevelStarted(true);
    for (int start = 0; start < 2; ++start) {
        StartAgain(Saved::Yes);
        if (!Progress().HasCurrency(Leaves)) {
            Progress().SetHiddenCurrency(0, Leaves);  // their event is there again
        }
        EXPECT_EQ(Purse::Instance()->GetCurrency(Leaves), 7);
        EXPECT_EQ(Lives::Instance()->GetHearts(), 5);
    }
}

TEST_F(LevelFlowTest, ThePassrateStaysBetweenNoneAndOne) {
    for (bool win : {true, false}) {
        for (int i = 0; i < 20; ++i) {
            match3::SetDynamicPassrate("", Match3Type::Default, win);
        }
        EXPECT_FLOAT_EQ(Progress().dynamicPassrateParametr, win ? 1 : 0);
    }
}

}  // namespace game
