/*
 * Holds the level being drawn, which is either the blank one kept here or the one the load
 * controller has found. Opening it makes an object for each cell, shows the data and tells the
 * listeners of OnLoadField. An edit goes straight into the data and is followed by Change(), which
 * builds the board and refreshes the cells. Before a save, OnPreSaveField lets listeners add what
 * they still hold.
 */
#include "tools/palette/CreatorFieldAssistant.h"

#include <stdexcept>

#include "engine/base/Format.h"
#include "game/Place.h"
#include "match3/board/FieldAssistant.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/files/LevelText.h"
#include "tools/editor/files/LevelFiles.h"
#include "tools/editor/popup/CreatorFieldAssistant.h"
#include "tools/palette/CreatorSlot.h"
#include "tools/palette/LevelLimit.h"

namespace tools {

using match3::Board;
using match3::FieldData;
using match3::LevelData;
using match3::LevelLoadController;

FIELDS(CreatorFieldAssistant, cells, cell)

// Who comes back from trying a level finds that here again: the window loads it.
void CreatorFieldAssistant::WhenStarted() {
    if (currentLevel == -1) {
        ClearLevel();
    }
}

// No board can do without.
static void HaveColours(FieldData& level) {
    // Colours that are already chosen stay as they are; only an empty list is filled, with five of
    // equal weight.
    if (level.fruits.empty()) {
        for (int colour : {0, 1, 2, 3, 4}) {
            level.fruits.push_back({match3::PieceNumber(colour), match3::UsualWeight});
        }
    }
}

void CreatorFieldAssistant::ClearLevel() {
    constexpr int Columns = 11, Rows = 9;
    match3::CellData there;
    there.exists = true;
    cleared.levelData = {};
    cleared.levelData.lines.resize(Rows);
    for (match3::LineData& line : cleared.levelData.lines) {
        line.cells.assign(Columns, there);
    }
    HaveColours(cleared.levelData);
    game::Place::SetLevel({});  // the moves of the one before aren't its own
    Open(cleared);
}

static std::filesystem::path FileOf(int levelNumber) {
    return LevelFiles::PathOf(LevelLoadController::LevelName(levelNumber), ".level");
}

LevelData& CreatorFieldAssistant::ReadLevel(int levelNumber) {
    if (!LevelLoadController::GetCreatorFieldData(levelNumber)) {
        throw std::runtime_error(engine::Format("There is no level {0}.", levelNumber));
    }
    LevelData& level = *LevelLoadController::found.file;
    // Where the file exists the data is read from it again, so changes that were made in memory
    // but not saved are dropped.
    if (std::filesystem::exists(FileOf(levelNumber))) {  // it may lie beside the game's
        level.levelData = LevelFiles::Load(FileOf(levelNumber));
    }
    return level;
}

void CreatorFieldAssistant::Open(LevelData& data) {
    level = &data;
    cells->DestroyChildren();
    for (int x = 0; x < data.levelData.Width(); ++x) {
        for (int y = 0; y < data.levelData.Height(); ++y) {
            auto& made = cell->Make(cells).Need<CreatorSlot>();
            made.x = x;
            made.y = y;
            made.Object().SetName(engine::Format("Cell_{0}x{1}", x, y));
        }
    }
    // The cells have to exist by now, because ShowLevel() looks for them under their parent.
    ShowLevel();
    OnLoadField(data.levelData);
    // Set last, so that nothing a listener does while loading leaves the level marked as changed.
    Ischanged = false;
}

void CreatorFieldAssistant::SaveLevel(int levelNumber) {
    OnPreSaveField(level->levelData);
    // Comes after the listeners, since a panel can take the last colour out of the list.
    HaveColours(level->levelData);
    LevelFiles::Save(*level, FileOf(levelNumber));
    // If this throws, the level's file is already written, but Ischanged stays as it was and the
    // listeners aren't told.
    LevelLimit::Save(levelNumber);
    OnLoadField(level->levelData);  // what couldn't be taken over shows as it is now
    Ischanged = false;
}

void CreatorFieldAssistant::Change() {
    Ischanged = true;
    ShowLevel();
}

void CreatorFieldAssistant::ShowLevel() {
    NewCreator::CreatorFieldAssistant::CreateField(level->levelData);
    for (CreatorSlot* slot : cells->FindAll<CreatorSlot>()) {
        slot->Show(level->levelData);
    }
}

// The screen may get another shape, and the board another size.
void CreatorFieldAssistant::EachStep() {
    constexpr float SizeInFile = 100;
    // Brings a cell of 100 units to the board's slot size. The scale set below is local, so the
    // parent's is divided out: a slot offset of 1 under a parent scale of 0.01 gives 1.
    const float scale = Board::slotOffset / SizeInFile / cells->Parent()->WorldScale().x;
    cells->SetScale({scale, scale, 1});
    cells->SetWorldPosition(match3::FieldAssistant::Main().Object().WorldPosition());
}

}  // namespace tools
