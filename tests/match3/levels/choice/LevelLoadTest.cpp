/*
 * Writes a small set of level files, lists and schemes into the content folder of a played game
 * and checks which file the loader takes for a level, and with how many moves. The choice depends
 * on the test group, the attempts at earlier levels, the losses at this one and the place that was
 * set. The loader and the place keep static state, so the fixture clears it before and after each
 * test, and a file written later needs another start of the game to be found. The last tests ask
 * the difficulty controller and the level conditions directly.
 */
#include "game/settings/ABTestData.h"
#include "match3/levels/choice/DynamicDifficultyController.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/conditions/LevelCondition.h"
#include "tests/game/PlayedGame.h"

namespace match3 {

using Loader = LevelLoadController;

class LevelFiles : public game::PlayedGame {
protected:
    // The files must be there before StartAgain at the end, which starts the game on them. Level 8
    // gets no file on purpose.
    LevelFiles() {
        for (const char* name : {"Levels/st007", "Levels/st007_2", "Levels/st007_b",
                                 "Levels/st007_hard", "levels/event/spring/st012"}) {
            WriteLevel(name, ".level", "colours o a b l\nfield\n  ?\n");
        }
        // The first default list goes with the schema "all". st007_hard has its 12 moves from the
        // second one, which names no schema.
        WriteLevel("Levels/Match3Levels", ".xml", R"(<root><LevelGroupData>
            <LevelGroup type="Default" key="" difficultySchema="all"><LevelData>
                <level file="st007" steps="17"/><level file="st007_b" steps="18"/>
            </LevelData></LevelGroup>
            <LevelGroup type="Default" key=""><LevelData><level file="st007_hard" steps="12"/>
            </LevelData></LevelGroup>
            <LevelGroup type="Event" key="Spring"><LevelData><level file="st012" steps="9"/>
            </LevelData></LevelGroup></LevelGroupData></root>)");
        // Players in group blue get one of two files for st007, and one of these is st007 itself,
        // so a draw may leave the level as it was.
        WriteLevel("Levels/ABTestScheme", ".xml", R"(<root><LevelGroups>
            <LevelGroup type="Default" key=""><ABGroups><ABGroup name="blue"
                difficultySchema="all"><Levels><Level key="st007"><Variants>
                    <Variant filename="st007_b"/><Variant filename="st007"/>
                </Variants></Level></Levels></ABGroup></ABGroups></LevelGroup>
            </LevelGroups></root>)");
        // Whoever needed 5 to 10 attempts for levels 4 to 6 together, at difficulty 50, gets
        // difficulty 100, and with it st007_hard in place of st007.
        WriteLevel("Levels/DifficultySchema", ".xml", R"(<root><DifficultyGroups>
            <DifficultyGroup id="all" forceHardForNewDepositor="true"><Overrides>
                <Override fromLevel="4" toLevel="6" difficulty="100"><Settings>
                    <Item prevDifficulty="50" minAttempts="5" maxAttempts="10"/></Settings>
                    <Levels><Level levelId="st007" fileName="st007_hard"/></Levels></Override>
            </Overrides></DifficultyGroup></DifficultyGroups></root>)");
        Write("DynamicDifficultySettings", "DynamicDifficultySettings\n  _statsMaxCacheSize 3\n");
        // These lists are static and would still hold what an earlier test had read from its own
        // folder.
        Loader::_levelsBalance.reset();
        Loader::_scheme.reset();
        game::Place::SetLevel({});
        StartAgain(Saved::Yes);
    }
    ~LevelFiles() override {
        Loader::_levelsBalance.reset();
        Loader::_scheme.reset();
        game::Place::SetLevel({});
    }

    void WriteLevel(const std::string& name, const std::string& ending, const std::string& text) {
        engine::Files::Write(folder.path / "content/settings_levels" / (name + ending), text);
    }

    // The file that a level is read from, with its moves.
    static std::string Find(int level) {
        // The level is loaded first, because the balance asked for next is that of the current
        // level.
        const FieldData* data = Loader::GetFieldData(level);
        const settings::LevelBalance* balance = Loader::CurrLevelBalance();
        return (data ? data->LevelId : "none") +
               (balance ? " " + std::to_string(balance->steps) : "");
    }
    // Takes attempts as the controller gives them back, the won one included, but saves fails,
    // which are one less: 9 attempts are stored as 8 fails. The empty last argument makes them
    // count for difficulty 50.
    void Lose(int level, int attempts) {
        DynamicDifficultyController::Instance()->SaveLevelFails(level, attempts - 1, {});
    }
};

// The way between park and levels, as it is told to those who play no scenes.
class Road : public engine::Component, public game::Place::Guide {
    REFLECTED(engine::Component)

    bool IsParkScene(const std::string&) const override { return false; }
    const std::string& Destination() const override { return destination; }
    bool IsOnTheWay() override { return isOnTheWay; }
    core::ReadyEvent& BundlesLoaded() override { return bundles; }
    void GoToLevel() override {}
    void GoToPark() override { ++returns; }
    void GoToParkAnew() override {}

    std::string destination;
    core::ReadyEvent bundles;
    bool isOnTheWay = true;
    int returns = 0;
};
FIELDS(Road)

TEST_F(LevelFiles, LeadBackToTheParkWhenOneIsMissing) {
    Road& road = session->world.Create("Road").Add<Road>();
    game::Place::guide = &road;
    // Loading fails at once, but the way back waits: GoToPark comes in a later step, when the
    // guide is no longer on the way.
    EXPECT_FALSE(Loader::LoadLevel(8));
    session->world.Step();
    EXPECT_EQ(road.returns, 0) << "the loading screen still leads to the level";
    road.isOnTheWay = false;
    session->world.Step();
    EXPECT_EQ(road.returns, 1);
}

TEST_F(LevelFiles, AreChosenByGroupAndSkill) {
    EXPECT_EQ(Find(7), "st007 17");
    EXPECT_EQ(Find(8), "none");

    // From here on st007 stands for two variants. Which one comes is chance, so the test only asks
    // that it stays the same.
    game::Saved<game::ABTestData>().groupId = "blue";
    std::string drawn = Find(7);
    for (int i = 0; i < 20; ++i) {
        EXPECT_EQ(Find(7), drawn) << "one draw until the level is won";
    }
    EXPECT_TRUE(game::Place::Level().IsABTest());

    // 2 + 1 + 3 = 6 attempts lie between 5 and 10, so the override applies. It goes before the
    // variant that was drawn, while the group is still remembered.
    Lose(4, 2);
    Lose(5, 1);
    Lose(6, 3);
    EXPECT_EQ(Find(7), "st007_hard 12");
    EXPECT_EQ(game::Place::Level().groupId, "blue");
    EXPECT_EQ(game::Place::Level().difficulty->difficulty, 100);

    // The 3 given to Find has no effect here: the number 12 of the place decides.
    game::Place::SetLevel({.type = core::Match3Type::Event, .key = "Spring", .number = 12});
    EXPECT_EQ(Find(3), "st012 9") << "other lines know their level themselves";
}

TEST_F(LevelFiles, FollowTheLossesOfWhoeverPlaysTheLevelNext) {
    // This variant has one colour less, so the number of colours tells which file was read.
    WriteLevel("Levels/st007_2", ".level", "colours o a b\nfield\n  ?\n");
    StartAgain(Saved::Yes);
    auto countColours = [] { return Loader::GetFieldData(7)->fruits.size(); };
    // One loss still gives the plain file. The ending _2 counts from the second loss and stays for
    // 3 and 20, since no file with a higher number exists.
    Progress().Fails = 1;
    EXPECT_EQ(countColours(), 4u);
    for (int losses : {2, 3, 20}) {
        Progress().Fails = losses;
        EXPECT_EQ(countColours(), 3u) << losses;
    }
    // The 20 losses are still saved, but a trial doesn't look at them.
    game::Place::SetLevel({.number = 7, .isTrial = true});
    EXPECT_EQ(countColours(), 4u) << "testers find what others find at first";
}

TEST_F(LevelFiles, CanBeXmlAsLevelEditorsWriteIt) {
    // Level 21 has no .level file, so the loader has to find the .xml one.
    WriteLevel("Levels/st021", ".xml",
               R"(<root><Level><Row><Clmn cell="true" rope="2"/></Row></Level></root>)");
    StartAgain(Saved::Yes);
    const FieldData* data = Loader::GetFieldData(21);
    ASSERT_NE(data, nullptr);
    EXPECT_EQ(data->lines.at(0).cells.at(0).locks, 2);
}

TEST_F(LevelFiles, KeepTheWorkingCopyOnRequest) {
    // The pointer leads to the loader's own copy, which can be edited. Asking with Cashed::Yes
    // returns that copy with its 33; asking without it reads the file anew, which sets no
    // capacity.
    Loader::GetFieldData(7)->capacity = 33;
    EXPECT_EQ(Loader::GetFieldData(7, Loader::Cashed::Yes)->capacity, 33);
    EXPECT_EQ(Loader::GetFieldData(7)->capacity, 0);
}

TEST_F(LevelFiles, RememberTheLastLevelsWithoutAGap) {
    auto& difficulty = *DynamicDifficultyController::Instance();
    // Levels 10 to 13 get 1 to 4 attempts. With room for 3 levels, 10 is dropped when 13 comes,
    // and a range with one unknown level has no sum at all.
    for (int level = 10; level <= 13; ++level) {
        Lose(level, level - 9);
    }
    EXPECT_EQ(difficulty.GetAttemptsForRange(10, 13, 50), std::nullopt) << "3 are kept";
    EXPECT_EQ(difficulty.GetAttemptsForRange(11, 13, 50), 2 + 3 + 4);
    // The same levels were played at difficulty 50, so nothing is known for 100.
    EXPECT_EQ(difficulty.GetAttemptsForRange(11, 13, 100), std::nullopt);
    // A level that is still kept gets its new number in place of the old 3.
    Lose(12, 9);
    EXPECT_EQ(difficulty.GetAttemptsForLevel(12, 50), 9);
    // 20 doesn't follow 13, so the levels before it are forgotten, although there would be room
    // for two of them.
    Lose(20, 1);
    EXPECT_EQ(difficulty.GetAttemptsForLevel(13, 50), std::nullopt);
    EXPECT_EQ(difficulty.GetAttemptsForLevel(20, 50), 1);
    StartAgain(Saved::Yes);
    EXPECT_EQ(DynamicDifficultyController::Instance()->GetAttemptsForLevel(20, 50), 1);
}

TEST_F(LevelFiles, AreHardAfterTheFirstPurchaseUntilAttemptsSayMore) {
    auto& difficulty = *DynamicDifficultyController::Instance();
    // No attempts are saved here, so only the switch for hard levels can bring an override, and
    // only in a schema that has one, which "others" has not.
    EXPECT_EQ(difficulty.GetDifficultyOverride("st007", "all"), std::nullopt);
    difficulty.EnableHardDifficulty();
    EXPECT_EQ(difficulty.GetDifficultyOverride("st007", "all")->fileName, "st007_hard");
    EXPECT_EQ(difficulty.GetDifficultyOverride("st007", "others"), std::nullopt);
    difficulty.DisableHardDifficulty();
    EXPECT_EQ(difficulty.GetDifficultyOverride("st007", "all"), std::nullopt);
}

TEST_F(LevelFiles, ConditionsReadTheirComparersInOppositeWays) {
    // A single condition asks whether the level is at least its number: 11 >= 10 holds, 9 >= 10
    // doesn't. Type and key must match too.
    LevelCondition ten{core::Match3Type::Default, "", 10};
    EXPECT_TRUE(ten.IsReady(ComparerType::GreaterEqual, core::Match3Type::Default, "", 11));
    EXPECT_FALSE(ten.IsReady(ComparerType::GreaterEqual, core::Match3Type::Default, "", 9));
    EXPECT_FALSE(ten.IsReady(ComparerType::GreaterEqual, core::Match3Type::Event, "a", 11));

    Progress().Match3Level = 12;
    Progress().GetMatch3Data("a", core::Match3Type::Event).level = 5;
    // The sum condition has its number on the left side: 20 >= 12 + 5 holds, 20 >= 12 + 9 doesn't.
    // Swapping the sides in either class would turn its results round. A line that isn't in the
    // list, such as "b", is never ready.
    LevelSumCondition sum{{{core::Match3Type::Default, ""}, {core::Match3Type::Event, "a"}},
                          ComparerType::GreaterEqual,
                          20};
    EXPECT_TRUE(sum.IsReady(core::Match3Type::Event, "a")) << "17 levels";
    EXPECT_FALSE(sum.IsReady(core::Match3Type::Event, "b"));
    Progress().GetMatch3Data("a", core::Match3Type::Event).level = 9;
    EXPECT_FALSE(sum.IsReady(core::Match3Type::Event, "a")) << "21 levels";
}

}  // namespace match3
