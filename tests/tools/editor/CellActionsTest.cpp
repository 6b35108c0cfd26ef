/*
 * Runs the editor's cell actions from the text of their asset files on a level of two lines with
 * three cells. Do reads the text, aims the action at the cell at 1, 0 and carries it out, and the
 * tests then look at the cells. The last test needs no level: it reads files with slips and checks
 * the complaints on the error output.
 */
#include <gmock/gmock.h>

#include "engine/base/Format.h"
#include "engine/data/Assets.h"
#include "tools/editor/actions/CellAction.h"

namespace tools {

using testing::HasSubstr;

namespace {

// A level of 3 x 2 cells, and what the lines of an action's file do to the one in the middle of
// the upper line.
class CellActionsTest : public testing::Test {
protected:
    CellActionsTest() {
        level.levelData.lines.resize(2);
        for (match3::LineData& line : level.levelData.lines) {
            line.cells.resize(3);
        }
    }

    // Without arguments this is the very cell that Do aims at.
    match3::CellData& Cell(int x = 1, int line = 0) { return level.levelData.GetCell(x, line); }

    // Each call makes a new action, so nothing kept in the action itself lasts until the next
    // call. The cast throws if the text names something that isn't a CellAction.
    void Do(const std::string& lines) {
        const auto asset = engine::Assets::ReadText(lines, "workshop:editor/Tool.asset");
        CellAction& action = dynamic_cast<CellAction&>(*asset);
        action.SetTarget(level, 1, 0);
        action.DoAction();
    }

    match3::LevelData level;
};

}  // namespace

TEST_F(CellActionsTest, CountUpAndDownWithinTheirBounds) {
    // Ends in the middle of a line, and each case adds its yes or no.
    const std::string file = "CellValueIncrementAction\n  intRange 0 3\n  field ice\n  add ";
    const std::tuple<int, const char*, int> cases[] = {
        {2, "yes", 3}, {3, "yes", 3}, {7, "yes", 3}, {1, "no", 0}, {0, "no", 0}};
    for (auto [before, add, after] : cases) {
        Cell().ice = before;
        Do(file + add);
        EXPECT_EQ(Cell().ice, after) << before << " " << add;
    }
}

TEST_F(CellActionsTest, CompareTheCellWithWhatTheFileSays) {
    // The action inside puts a 1 into coins, which shows whether the condition held. Each case
    // supplies the last line.
    const std::string file =
        "CellValueConditionAction\n"
        "  action\n"
        "    - CellValueAction field coins 1\n"
        "  condition\n"
        "    ";
    Cell().ice = 2;
    Cell().exists = true;
    // The cell's value stands on the left: with ice 2, "More, field ice 1" asks whether 2 > 1.
    // Without an equality the two must be equal, and a bare "field exists" means yes.
    const std::pair<const char*, bool> cases[] = {
        {"field ice 2", true},
        {"field ice 1", false},
        {"equality NotEqual, field ice 2", false},
        {"equality More, field ice 1", true},
        {"equality More, field ice 2", false},
        {"equality Less, field ice 3", true},
        {"equality Less, field ice 2", false},
        {"field exists", true},
        {"field exists no", false},
        {"equality Less, field oldMud \"a\"", true},
    };
    for (auto [condition, holds] : cases) {
        // An earlier case may have left a 1 here.
        Cell().coins = 0;
        Do(file + condition);
        EXPECT_EQ(Cell().coins == 1, holds) << condition;
    }
}

TEST_F(CellActionsTest, EndWithTheOneThatRefuses) {
    EXPECT_THROW(Do("CellActions\n"
                    "  - CellValueAction field ice 1\n"
                    "  - CellValueConditionAction\n"
                    "    condition\n"
                    "      field exists no\n"
                    "    action\n"
                    "      - ExceptionAction message \"Nothing is here.\"\n"
                    "  - CellValueAction field locks 1\n"),
                 std::runtime_error);
    // What was done before the refusal stays, and what comes after it is never reached.
    EXPECT_EQ(Cell().ice, 1);
    EXPECT_EQ(Cell().locks, 0);
}

TEST_F(CellActionsTest, PasteWhatWasCopiedEachTimeAnew) {
    Cell().fruit = 3;
    Cell().PresetChipSettings.presetChips = {1, 2};
    // Copy and paste are separate actions here, so what was copied has to outlast the action that
    // took it.
    Do("CellCopyAction");
    Do("CellClearAction");
    EXPECT_EQ(Cell().fruit, -1);
    Do("CellPasteAction");
    EXPECT_EQ(Cell().fruit, 3);
    // Changes the pasted list. If the cell shared it with the copy, the second paste would bring
    // back an empty one.
    Cell().PresetChipSettings.presetChips.clear();
    Do("CellPasteAction");
    EXPECT_EQ(Cell().PresetChipSettings.presetChips, (std::vector{1, 2}));
}

TEST_F(CellActionsTest, CoverSeveralCellsOrNone) {
    const std::string file =
        "CellsByMaskValuesAction\n"
        "  mainFields\n    - hp 4\n"
        "  partsFields\n    - blockFull\n"
        "  mask\n    - 0 1\n    - ";
    // The mask's first number lies on the target, so its lines cover 1,0 and 2,0, then 1,1 and
    // 2,1. The 1 and the 1.4 both set their cells and the zeros leave theirs alone, while
    // mainFields goes to the target whatever its number.
    Do(file + "1.4 0");
    EXPECT_EQ(Cell().hp, 4);
    EXPECT_TRUE(Cell(1, 1).blockFull && Cell(2, 0).blockFull);
    EXPECT_FALSE(Cell().blockFull || Cell(0, 0).blockFull);

    // Cleared again, so that a write in spite of the refused 2 would show.
    level.levelData.lines[1].cells[1].blockFull = false;
    EXPECT_THROW(Do(file + "2 0"), std::out_of_range);
    EXPECT_FALSE(Cell(1, 1).blockFull);
}

TEST_F(CellActionsTest, SetWhatLiesInRecordsOfTheCell) {
    Do("CellHiddenAnimalAction\n  - level 1\n  - animalInside");
    EXPECT_EQ(Cell().hA.level, 1);
    EXPECT_TRUE(Cell().hA.animalInside);
    // Without a value the whole record is set anew, which takes level back to -1.
    Do("CellClassInputAction\n  field hA");
    EXPECT_EQ(Cell().hA.level, -1);
}

TEST_F(CellActionsTest, OfferTheirPresetAndCountOn) {
    // The values come from the preset cell, and the list under fields names those to carry over.
    // The preset sits inside CellActions, so the target has to be handed down to it.
    const auto asset = engine::Assets::ReadText(
        "CellActions\n"
        "  - CellFieldsPresetAction\n"
        "    presetCellData\n"
        "      streamNum 2, streamLenght 5\n"
        "    fields\n"
        "      - streamNum\n"
        "      - streamLenght\n",
        "workshop:editor/Tool.asset");
    CellAction& action = dynamic_cast<CellAction&>(*asset);
    action.SetTarget(level, 1, 0);
    action.DoAction();
    EXPECT_EQ(Cell().streamNum, 2);
    EXPECT_EQ(Cell().streamLenght, 5);
}

TEST(CellActions, SayWhichFieldNobodyHas) {
    // Names are told apart by upper and lower case, and a value must suit the kind of its field: a
    // bool takes no 1, and a record no plain number.
    const std::pair<const char*, const char*> slips[] = {
        {"Ice 1", "CellData has no \"Ice\""},
        {"ice much", "\"much\" is no value for ice"},
        {"exists 1", "\"1\" is no value for exists"},
        {"hA 1", "\"1\" is no value for hA"},
    };
    for (auto [field, complaint] : slips) {
        // Slips are reported on the error output and not thrown. Each capture is taken back before
        // the next begins, as GoogleTest allows only one at a time.
        testing::internal::CaptureStderr();
        engine::Assets::ReadText(
            engine::Format("CellActions\n  - CellValueAction field {0}", field),
            "workshop:editor/Tool.asset");
        EXPECT_THAT(testing::internal::GetCapturedStderr(),
                    HasSubstr(engine::Format("Tool.asset:2: {0}", complaint)));
    }
    testing::internal::CaptureStderr();
    engine::Assets::ReadText("LevelDataTool\n  - goal4", "workshop:editor/Tool.asset");
    // The names in a LevelDataTool are looked up in FieldData and not in the cell.
    EXPECT_THAT(testing::internal::GetCapturedStderr(), HasSubstr("FieldData has no \"goal4\""));
}

}  // namespace tools
