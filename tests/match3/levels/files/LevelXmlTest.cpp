/*
 * Reads levels and lists of levels from XML and checks which element and attribute names end up in
 * which fields, then writes levels out and reads them again. Values left at their defaults are not
 * written, so a second writing must give the same text even where the first one dropped something.
 */
#include <gmock/gmock.h>

#include "engine/data/RecordXml.h"
#include "match3/levels/files/LevelData.h"
#include "settings/levels/LevelLists.h"

namespace match3 {

using testing::HasSubstr;
using testing::Not;

// A failed reading is reported together with its error but doesn't stop the test, and the caller
// still gets a level.
static LevelData ReadLevel(const std::string& text) {
    LevelData level;
    std::string error;
    EXPECT_TRUE(engine::ReadXmlDocument(level, text, error)) << error;
    return level;
}

TEST(LevelXml, IsReadUnderItsOwnNames) {
    // Several names differ from those of the fields: rope becomes locks, a fruit's color becomes
    // num, and a goal's sum becomes count. Each Row is one line of cells, so GetCell(1, 0) is the
    // second Clmn of the first Row.
    LevelData level = ReadLevel(R"(<root><Level>
        <chipset>CountWeight</chipset><LevelId>st001</LevelId>
        <Row><Clmn cell="true" birth="true"/><Clmn cell="true" rope="2" hp="9"/></Row>
        <Row><Clmn/><Clmn cell="true"><sG enabled="true" charges="3"/></Clmn></Row>
        <Fruits><fruit color="3" chance="100"/></Fruits>
        <GoalPriority goals="0 3"/><Goal1 fruit="3" sum="20"/></Level></root>)");
    FieldData& field = level.levelData;
    EXPECT_EQ(field.chipset, ChipsetVersion::CountWeight);
    EXPECT_EQ(field.LevelId, "st001");
    EXPECT_EQ(field.Width(), 2);
    EXPECT_EQ(field.Height(), 2);
    EXPECT_TRUE(field.GetCell(0, 0).birth);
    EXPECT_EQ(field.GetCell(1, 0).locks, 2);
    EXPECT_EQ(field.GetCell(1, 1).sG.charges, 3);
    EXPECT_EQ(field.fruits.at(0).num, 3);
    EXPECT_THAT(field.goalPriority.goals.values, testing::ElementsAre(0, 3));
    EXPECT_EQ(field.goal1.count, 20);
}

TEST(LevelXml, HasTheNextPartsInIt) {
    LevelData level = ReadLevel(R"(<root><Level><nextLevelSettings><nextLevels>
        <NextLevel><value><Level><capacity>7</capacity></Level></value></NextLevel>
        </nextLevels></nextLevelSettings></Level></root>)");
    // A next part is either written out inside its parent or named by its file. Both kinds must
    // come back from one list, in their order.
    level.levelData.nextLevelSettings.nextLevels.push_back({.level = "settings_levels:st002b"});
    LevelData again = ReadLevel(engine::WriteXmlDocument(level));
    const std::vector<NextLevel>& parts = again.levelData.nextLevelSettings.nextLevels;
    ASSERT_EQ(parts.size(), 2u);
    EXPECT_EQ(parts[0].value.at(0).capacity, 7);
    EXPECT_EQ(parts[1].level, "settings_levels:st002b");
}

TEST(LevelXml, ComesBackAsItWas) {
    LevelData level;
    LineData& line = level.levelData.lines.emplace_back();
    line.cells.resize(3);
    // The cell before this one is left as it is made, and has to appear as an empty Clmn: without
    // it the others would move to the left.
    line[1].exists = true;
    line[1].lawnmowerSpeed = 0.1f;
    line[1].sG.items.push_back({5, 2});  // switched off: it doesn't count
    line[2].explodingBoxColors.values = {1, 2};
    level.levelData.rainbowProbability.sides = {Side::TopLeft, Side::Right};
    level.levelData.yogurt.count = 7;
    std::string text = engine::WriteXmlDocument(level);
    EXPECT_THAT(text, HasSubstr("<Clmn />"));
    EXPECT_THAT(text, Not(HasSubstr("<sG")));
    EXPECT_THAT(text, HasSubstr("<Side>TopLeft</Side>"));

    LevelData back = ReadLevel(text);
    EXPECT_EQ(back.levelData.yogurt.count, 0);  // XML doesn't carry it
    // The number is written precisely enough to give the very same float again.
    EXPECT_EQ(back.levelData.lines[0][1].lawnmowerSpeed, 0.1f);
    EXPECT_EQ(engine::WriteXmlDocument(back), text);
}

TEST(LevelXml, KeepsOldNamesOfGroundApart) {
    LevelData level = ReadLevel(
        R"(<root><Level><Row><Clmn mud="GROUND_WITH_DOUBLE_DIAMONDS" rock="true"/></Row></Level></root>)");
    // A ground given as a word is kept as that word, while the number in mud stays 0; the
    // attributes after it are still read.
    EXPECT_EQ(level.levelData.GetCell(0, 0).oldMud, "GROUND_WITH_DOUBLE_DIAMONDS");
    EXPECT_EQ(level.levelData.GetCell(0, 0).mud, 0);
    EXPECT_TRUE(level.levelData.GetCell(0, 0).rock);
}

TEST(LevelXml, HasTheListOfLevels) {
    settings::LevelsBalance list;
    std::string error;
    ASSERT_TRUE(engine::ReadXmlDocument(
        list,
        R"(<root><LevelGroupData><LevelGroup type="Event" key="ice"><LevelData>
           <level file="st001" steps="22"><levelRewards><reward type="Coins" value="5"/></levelRewards>
           </level></LevelData></LevelGroup></LevelGroupData></root>)",
        error))
        << error;
    ASSERT_EQ(list.groups.size(), 1);
    EXPECT_EQ(list.groups[0].type, core::Match3Type::Event);
    // The value of a reward is read as its count.
    EXPECT_EQ(list.groups[0].levels.at(0).levelRewards.at(0).count, 5);
    EXPECT_FALSE(engine::ReadXmlDocument(
        list, "<root><LevelGroupData>\n<LevelGroup typeId=\"x\"/></LevelGroupData></root>", error));
    EXPECT_THAT(error, HasSubstr("2: typeId"));
}

}  // namespace match3
