/*
 * Drives the inspector popup of the level editor without a screen. The fixture loads the bundles,
 * makes the popup from its template and gives it a level with one cell. Init tells the popup which
 * record to show and which fields of it, and the tests then type into the rows by name and look at
 * the record. Which rows appear also depends on SkipDefault, which hides what has the value of a
 * new record.
 */
#include <gmock/gmock.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/data/Assets.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "match3/levels/files/LevelData.h"
#include "tools/Workshop.h"
#include "tools/editor/fields/InspectPopup.h"

namespace tools {

using testing::ElementsAre;

class InspectorTest : public testing::Test {
protected:
    InspectorTest() {
        // The bundles have to be there before the template is asked for, and the world before
        // both. It is a member, so it already exists here.
        Workshop::AddBundle();
        assets::AssetBundlesLoader::LoadShippedBundles();
        auto& root = engine::Assets::Get<engine::Template>("workshop:parts/Inspector")->Make();
        inspector = root.Get<InspectPopup>();
        inspector->Open();
        level.levelData.lines.resize(1);
        level.levelData.lines[0].cells.resize(1);
    }

    match3::CellData& Cell() { return level.levelData.GetCell(0, 0); }

    void ShowCell(std::vector<std::string> fields = {}) {
        // The cell is looked up through the function and not held by address, since the level may
        // be replaced while the popup is open. Without lines it answers null, as there is no cell
        // to show.
        inspector->Init(
            EditedValue([this] { return level.levelData.lines.empty() ? nullptr : &Cell(); }),
            std::move(fields));
    }

    // Their names, from the top.
    std::vector<std::string> Rows() const {
        std::vector<std::string> names;
        for (const auto& row : inspector->root->Children()) {
            // Rows that are switched off aren't on show and don't count.
            if (row->IsOn()) {
                names.push_back(row->Name());
            }
        }
        return names;
    }

    template <class Row>
    Row& RowOf(const char* name) {
        // The name must be that of a row on show, as the result is used without a check. If
        // several share it, as the num rows of a list do, this gives just one of them.
        return inspector->root->FindByName(name, engine::Inactive::Skip)->Need<Row>();
    }

    engine::World world;
    match3::LevelData level;
    engine::Ref<InspectPopup> inspector;
};

TEST_F(InspectorTest, ShowsWhatIsNotAsInANewRecord) {
    Cell().ice = 2;
    Cell().hA.animalInside = true;
    ShowCell();
    // A record such as hA gets a caption and is shown whole once one of its fields differs, so
    // level and animalId appear though only animalInside was set.
    EXPECT_THAT(Rows(), ElementsAre("ice", "caption", "level", "animalId", "animalInside"));
    ShowCell({"hp", "ice"});
    // hp still has its default and is left out, though it was asked for.
    EXPECT_THAT(Rows(), ElementsAre("ice"));
    inspector->SkipDefault(false);
    // The change shows at once, without another Init, and the rows keep the order of the list.
    EXPECT_THAT(Rows(), ElementsAre("hp", "ice"));
}

TEST_F(InspectorTest, WritesAtOnceWhatIsTyped) {
    inspector->SkipDefault(false);
    ShowCell({"ice", "lawnmowerSpeed", "oldMud", "exists"});
    RowOf<UIFieldWrapperInput>("ice").OnEndEdit("2");
    RowOf<UIFieldWrapperInput>("lawnmowerSpeed").OnEndEdit("0.5");
    RowOf<UIFieldWrapperInput>("oldMud").OnEndEdit("deep");
    RowOf<UIFieldWrapperInput>("exists").BoolTrigger();
    EXPECT_EQ(Cell().ice, 2);
    EXPECT_EQ(Cell().lawnmowerSpeed, 0.5f);
    EXPECT_EQ(Cell().oldMud, "deep");
    EXPECT_TRUE(Cell().exists);
    RowOf<UIFieldWrapperInput>("ice").OnEndEdit("");
    // An emptied number counts as 0 and doesn't keep the old 2.
    EXPECT_EQ(Cell().ice, 0);
}

TEST_F(InspectorTest, GivesListsAnotherLength) {
    level.levelData.fruits = {{match3::PieceNumber{1}, 50}, {match3::PieceNumber{2}, 60}};
    inspector->Init(EditedValue(level, level.levelData), {"fruits", "chipset"});
    // The row of the list itself holds its length, and the fields of each element follow. chipset
    // has its default and stays hidden.
    EXPECT_THAT(Rows(), ElementsAre("fruits", "num", "probability", "num", "probability"));
    // No number, a negative one and nothing at all are refused, and 2 is the length it already
    // has.
    for (const char* typed : {"two", "-1", "2", ""}) {
        RowOf<UIArrayLenghtInput>("fruits").OnEndEdit(typed);
        EXPECT_EQ(level.levelData.fruits.size(), 2u) << typed;
    }
    RowOf<UIArrayLenghtInput>("fruits").OnEndEdit("1");
    EXPECT_THAT(Rows(), ElementsAre("fruits", "num", "probability"));
    // Shortening cuts from the end, so the first element keeps its 50.
    EXPECT_EQ(level.levelData.fruits.at(0).probability, 50);
}

TEST_F(InspectorTest, GoesThroughTheNamesOfAnEnumeration) {
    // The chipset still has its default, and its row would otherwise be hidden.
    inspector->SkipDefault(false);
    inspector->Init(EditedValue(level, level.levelData), {"chipset"});
    auto& chipset = RowOf<UIFieldWrapperInput>("chipset");
    EXPECT_EQ(chipset.choice->text, "Default");
    chipset.BoolTrigger();
    EXPECT_EQ(level.levelData.chipset, match3::ChipsetVersion::DefaultUpgrade);
    chipset.BoolTrigger();
    chipset.BoolTrigger();
    // Three presses in all lead round to the first name again.
    EXPECT_EQ(level.levelData.chipset, match3::ChipsetVersion::Default);
}

TEST_F(InspectorTest, NamesPieces) {
    inspector->SkipDefault(false);
    inspector->Init(EditedValue(level, level.levelData.goal1));
    auto& piece = RowOf<UIPieceInput>("colorId");
    EXPECT_EQ(piece.input->Text(), "Orange");
    // A piece can be given by name, in any case shown here, or by number. An unknown name leaves
    // the number as it was, and the field then shows the name of that piece again.
    const std::pair<const char*, int> typed[] = {{"apple", 1}, {"27", 27}, {"nobody", 27}};
    for (auto [text, number] : typed) {
        piece.OnEndEdit(text);
        EXPECT_EQ(level.levelData.goal1.colorId, number) << text;
    }
    EXPECT_EQ(piece.input->Text(), "Block");
}

TEST_F(InspectorTest, OutlivesWhatItShows) {
    Cell().ice = 2;
    ShowCell();
    // Takes the cell away while its row is still there. Typing into that row must do nothing, and
    // the next Repaint removes it.
    level.levelData = {};
    RowOf<UIFieldWrapperInput>("ice").OnEndEdit("3");
    inspector->Repaint();
    EXPECT_THAT(Rows(), ElementsAre());
}

TEST_F(InspectorTest, TellsTheEndOfAnEditOnce) {
    int ended = 0;
    inspector->onEndEdit.Add(inspector.Get(), [&ended] { ++ended; });
    inspector->Close();
    // Closing tells nothing if no edit was started.
    EXPECT_EQ(ended, 0);
    inspector->Open();
    inspector->StartEdit();
    inspector->Close();
    inspector->Close();
    // Of the two closings after StartEdit only the first tells.
    EXPECT_EQ(ended, 1);
}

}  // namespace tools
