#include <gmock/gmock.h>

#include "engine/data/Content.h"
#include "engine/data/RecordJson.h"
#include "engine/input/Input.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/pieces/Chip.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "tools/Workshop.h"
#include "tools/editor/actions/CellPieceAction.h"
#include "tools/editor/popup/CreatorMatch3Runner.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "tools/editor/toolbar/ToolSelectionTool.h"

namespace tools {

using match3::BoardLetters;
using match3::CellData;
using match3::FieldAssistant;
using match3::SessionAssistant;
using testing::HasSubstr;

namespace {

struct WithWorkshop {
    WithWorkshop() { Workshop::AddBundle(); }
};

// Over the first level, as soon as it is played.
class LevelEditorTest : WithWorkshop, public levelscreen::DrawnLevel {
protected:
    LevelEditorTest() {
        Workshop::Open();
        engine::Assets::Get<engine::Template>("workshop:scenes/Workshop")->Make();
        OpenEditor();
    }

    void OpenEditor() {
        CreatorMatch3Runner::main->OpenCreator();
        Wait(0.5f);
    }
    void Play() {
        Editor().CloseWindow();
        Wait(0.5f);
        levelscreen::HUDController::HideTaskPanel();
        Wait(1);
    }

    static CreatorPopup& Editor() { return *ui::Window<CreatorPopup>(); }
    static match3::FieldData& Level() { return Editor().targetData->levelData; }

    static void Choose(const std::string& tooltip) {
        for (engine::Button* button :
             Editor().toolBar->FindAll<engine::Button>(engine::Inactive::Include)) {
            if (button->Object().Name() == tooltip) {
                return button->Click();
            }
        }
        FAIL() << "there is no tool " << tooltip;
    }
    static void Paint(int x, int y) { Editor().OnSlotClick(Editor().GetSlot(x, y)); }

    // Rows count from the top, as in the level.
    static std::string PieceAt(int x, int y) {
        const match3::Board& board = FieldAssistant::Main();
        return BoardLetters::Describe(board.GetSlot(x, board.Height() - 1 - y));
    }
};

}  // namespace

TEST_F(LevelEditorTest, PlaysWhatWasPaintedAndGoesOnFromThere) {
    Choose("Rocket");
    Paint(2, 1);
    EXPECT_EQ(PieceAt(2, 1), "Ro");
    Wait(2);
    EXPECT_FALSE(SessionAssistant::IsPlaying());  // the board stands still

    Play();
    EXPECT_TRUE(SessionAssistant::IsPlaying());
    EXPECT_EQ(PieceAt(2, 1), "Ro");
    FieldAssistant::Main().fieldData.GetCell(2, 1) = {};  // rules write to what they play
    OpenEditor();
    EXPECT_EQ(PieceAt(2, 1), "Ro");

    Editor().Undo();
    EXPECT_EQ(Level().GetCell(2, 1).bombPower, 0);
    EXPECT_FALSE(Editor().undoButton->interactable);
    Editor().Redo();
    EXPECT_EQ(PieceAt(2, 1), "Ro");
    EXPECT_FALSE(Editor().redoButton->interactable);
}

// Until it is saved the game goes on with the file; and whatever follows has its own goals.
TEST_F(LevelEditorTest, LeavesTheGamesLevelsAlone) {
    const match3::LevelData& own =
        *engine::Assets::Get<match3::LevelData>("settings_levels:Levels/st001");
    constexpr int Many = 77;
    Choose("Rocket");
    Paint(2, 1);
    Level().goal1.count = Many;
    EXPECT_EQ(own.levelData.lines[1].cells[2].bombPower, 0);
    EXPECT_NE(own.levelData.goal1.count, Many);

    Play();
    using match3::LevelLoadController;
    EXPECT_EQ(LevelLoadController::GetLevelTasks(1)[0].count, Many);
    game::Place::SetLevel({.number = 2, .isTrial = true});
    EXPECT_NE(LevelLoadController::GetLevelTasks(2)[0].count, Many);
}

TEST_F(LevelEditorTest, KeepsItsGridAsLargeAsTheLevel) {
    const int width = Level().Width(), height = Level().Height();
    Level().lines.resize(3);
    Editor().RegisterAction();
    EXPECT_EQ(Editor().slotsRoot->FindAll<NewCreator::CreatorSlot>().size(), 3u * width);
    Editor().Undo();
    Wait(0.1f);
    EXPECT_EQ(Editor().GetSlot(width - 1, height - 1).y, height - 1);

    Level().lines.clear();
    Editor().RegisterAction();
    Play();
    OpenEditor();
    Editor().Undo();
    EXPECT_EQ(Level().Height(), height);
}

TEST_F(LevelEditorTest, IsWorkedWithKeysAndTheRightMouseButton) {
    auto press = [this](const std::vector<std::string>& keys) {
        std::ranges::for_each(keys, engine::Input::PressKey);
        world.Step();
        std::ranges::for_each(keys, engine::Input::ReleaseKey);
        Wait(0.1f);
    };
    Choose("Rocket");
    press({"Right"});  // from the upper left cell
    press({"Down"});
    press({"Space"});
    EXPECT_EQ(PieceAt(1, 1), "Ro");
    press({"Left Ctrl", "Z"});
    EXPECT_NE(PieceAt(1, 1), "Ro");
    press({"Left Ctrl", "Y"});
    EXPECT_EQ(PieceAt(1, 1), "Ro");
    press({"Right Button"});
    EXPECT_EQ(Level().GetCell(1, 1).bombPower, 0);

    Choose("Ropes; with L all of them, with U none");
    engine::Input::PressKey("L");
    Wait(0.1f);
    Paint(2, 2);
    EXPECT_EQ(Level().GetCell(2, 2).locks, 2);
    engine::Input::PressKey("U");  // L counts
    Wait(0.1f);
    Paint(2, 2);
    EXPECT_EQ(Level().GetCell(2, 2).locks, 2);
    engine::Input::ReleaseKey("L");
    Wait(0.1f);
    Paint(2, 2);
    EXPECT_EQ(Level().GetCell(2, 2).locks, 0);
}

// What is being changed when the designer goes back to play counts, and is played.
TEST_F(LevelEditorTest, EndsAnEditWhenItIsClosed) {
    Choose("Columns and lines");
    EXPECT_TRUE(Editor().inspectPopup->IsEditing());
    Play();
    EXPECT_FALSE(Editor().inspectPopup->IsEditing());
    EXPECT_TRUE(SessionAssistant::IsPlaying());
    Wait(1);
    EXPECT_TRUE(SessionAssistant::IsPlaying());
}

// What a level can be painted with grows with what boards know.
TEST_F(LevelEditorTest, HasEveryPieceOfBoardsInLetters) {
    std::string tools;
    for (const std::string& file : engine::Content::List(".asset", "workshop")) {
        tools += engine::Content::Read("workshop:" + file).value_or("") + " ";
    }
    auto endsWord = [](char c) { return !std::isalpha(c) && c != '?' && c != '_'; };
    std::ranges::replace_if(tools, endsWord, ' ');
    for (const std::string& line : BoardLetters::Table()) {
        const std::string word = line.substr(0, line.find(' '));
        const bool isPiece = word != "." && (word.size() == 1 || std::isalpha(word.back()));
        if (isPiece) {
            EXPECT_THAT(tools, HasSubstr(" " + word + " ")) << line;
        }
    }
}

TEST_F(LevelEditorTest, PaintsEachPieceOverAnyOther) {
    auto paint = [](const std::string& piece) {
        CellPieceAction action;
        action.piece = piece;
        action.SetTarget(*Editor().targetData, 0, 0);
        action.DoAction();
        return engine::WriteRecord(Level().GetCell(0, 0));
    };
    for (const std::string& line : BoardLetters::Table()) {
        const std::string word = line.substr(0, line.find(' '));
        const bool isPiece = std::isalpha(word[0]) && std::isalpha(word.back());
        if (!isPiece) {
            continue;
        }
        Level().GetCell(0, 0) = {.birth = true, .ice = 2, .leaf = 1};
        const std::string orange = paint("o");
        paint(word);
        EXPECT_EQ(Level().GetCell(0, 0).ice, 2) << line;
        Level().GetCell(0, 0).water = false;  // a whale brings its pond, and that stays
        EXPECT_EQ(paint("o"), orange) << line;
    }
}

TEST_F(LevelEditorTest, LaysBeltsAndBurrowsCellByCell) {
    Choose("Clear the whole board");
    Choose("A cell");
    for (int y = 4; y > 1; --y) {
        Paint(1, y);
        EXPECT_TRUE(Level().GetCell(1, y).birth);  // the topmost makes new pieces, it alone
        EXPECT_FALSE(Level().GetCell(1, y + 1).birth);
    }
    Choose("Belt: drag along it");
    Paint(1, 2);
    Paint(1, 3);
    Paint(4, 4);
    EXPECT_EQ(Level().GetCell(1, 3).streamNum, 1);
    EXPECT_EQ(Level().GetCell(1, 3).streamLenght, 2);
    EXPECT_EQ(Level().GetCell(4, 4).streamNum, 2);
    Editor().UiAlt = true;
    Paint(1, 2);
    EXPECT_EQ(Level().GetCell(1, 3).streamNum, 0);
    Editor().UiAlt = false;

    Choose("Burrow: its entrance, then its exit");
    Paint(1, 4);
    EXPECT_THROW(Paint(1, 2), std::runtime_error);  // round and round
    EXPECT_EQ(Level().GetCell(1, 2).rabbitHole, 0);
    Paint(4, 4);
    EXPECT_EQ(Level().GetCell(1, 4).rabbitHole, -1);
    EXPECT_EQ(Level().GetCell(4, 4).rabbitHole, 1);
}

TEST_F(LevelEditorTest, KeepsWhatComesIntoAColumnThatGrows) {
    Choose("Clear the whole board");
    Choose("A cell");
    Paint(1, 4);
    Level().GetCell(1, 4).PresetChipSettings.presetChips = {1, 2};
    Paint(1, 3);
    EXPECT_EQ(Level().GetCell(1, 3).PresetChipSettings.presetChips, (std::vector{1, 2}));
}

TEST_F(LevelEditorTest, LeavesAColumnClosed) {
    Choose("New pieces come in here");
    Editor().UiAlt = true;
    Paint(0, 0);
    Editor().UiAlt = false;
    Choose("Ice");
    Paint(3, 3);
    EXPECT_FALSE(Level().GetCell(0, 0).birth);
    EXPECT_TRUE(Level().GetCell(1, 0).birth);
}

TEST_F(LevelEditorTest, KeepsPhotosInTheirCells) {
    Level().photoFragments.clear();
    Choose("Part of a torn photo, lying");  // two cells
    Paint(0, 0);
    Paint(3, Level().Height() - 1);
    EXPECT_THROW(Paint(2, Level().Height() - 1), std::runtime_error);  // another one lies there
    ASSERT_EQ(Level().photoFragments.size(), 2u);

    Choose("Columns and lines");
    const int lines = Level().Height() - 1;
    for (auto* row : Editor().inspectPopup->Object().FindAll<UIFieldWrapperInput>()) {
        if (row->Object().Name() == "Height") {
            row->OnEndEdit(std::to_string(lines));
        }
    }
    Editor().inspectPopup->EndEdit();
    ASSERT_EQ(Level().Height(), lines);
    ASSERT_EQ(Level().photoFragments.size(), 1u);  // the other has gone with its line
    EXPECT_EQ(Level().photoFragments[0].y, lines - 1);
}

}  // namespace tools
