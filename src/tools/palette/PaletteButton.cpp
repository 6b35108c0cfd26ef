/*
 * Runs a cell tool on the level for its button and tells whether the data has changed. A press
 * makes the button the palette's current one, and the palette then sends it the cells that are
 * clicked.
 */
#include "tools/palette/PaletteButton.h"

#include "engine/canvas/Image.h"
#include "engine/data/SameValue.h"
#include "tools/editor/actions/CellAction.h"
#include "tools/palette/CreatorControlAssistant.h"
#include "tools/palette/CreatorSlot.h"

namespace tools {

using match3::FieldData;
using match3::LevelData;

FIELDS(PaletteButton, art)
METHODS(PaletteButton, SetAction)

void PaletteButton::Init(CellTool& itsTool) {
    tool = &itsTool;
    Object().SetName(tool->tooltip);
    tool->ShowArt(*art);
}

// Pressed again, it goes on to the tool's next piece.
void PaletteButton::SetAction() {
    CreatorControlAssistant& palette = *CreatorControlAssistant::Instance();
    // Compared before SetDelegate() makes this the current one; otherwise the first press would
    // already skip a piece.
    if (palette.currentDelegate == this) {
        tool->SelectAgain();
        tool->ShowArt(*art);
    }
    palette.SetDelegate(*this);
}

void PaletteButton::ActiveHover() {
    Object().Need<engine::Image>().colour = {0.5f, 0.5f, 0.5f, 1};
}

void PaletteButton::DisActiveHover() {
    Object().Need<engine::Image>().colour = {};
}

// Whether it has changed something.
static bool Do(BaseAction* action, LevelData& level, const CreatorSlot& cell) {
    // The copy serves twice: to undo an action that throws half-way, and to see whether anything
    // has changed.
    const FieldData before = level.levelData;
    if (auto* onCell = dynamic_cast<ICellAction*>(action)) {
        // The cell counts y from the bottom, the action from the other end: with a height of 9, y
        // 0 becomes 8.
        onCell->SetTarget(level, cell.x, before.Height() - 1 - cell.y);
        try {
            action->DoAction();
        } catch (...) {
            level.levelData = before;
            throw;
        }
    }
    return !engine::SameValue(before, level.levelData);
}

bool PaletteButton::DoAction(LevelData& level, const CreatorSlot& cell) {
    bool changed = Do(tool->MainAction(), level, cell);
    // The second action runs only if the main one changed nothing, and then until it changes
    // nothing more. It must therefore run out of changes at some point, or this doesn't end.
    for (bool goes = !changed; goes; changed = changed || goes) {
        goes = Do(tool->AltAction(), level, cell);
    }
    return changed;
}

}  // namespace tools
