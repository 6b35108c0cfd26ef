#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "match3/levels/files/LevelData.h"
#include "tools/editor/fields/InspectPopup.h"
#include "tools/editor/popup/CreatorSlot.h"
#include "tools/editor/popup/FieldUndoPool.h"
#include "tools/editor/toolbar/CellTool.h"
#include "ui/windows/UIPopupWindow.h"

namespace tools {

// The window of the level editor. It lies over the board, which shows the level that is edited, and
// its grid of cells covers the board's. Tools and panels reach it by ui::Window<CreatorPopup>().
//
// Whoever edits the level changes targetData and then says so: RegisterAction().
class CreatorPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "CreatorPopup";

    engine::Ref<match3::LevelData> targetData;  // a draft; null before the first one was opened
    engine::Ref<InspectPopup> inspectPopup;     // shows the fields of whatever is edited

    engine::Ref<engine::SceneObject> toolBar;
    engine::Ref<engine::SceneObject> slotsRoot;
    engine::Ref<engine::Template> slotTemplate;
    engine::Ref<engine::SceneObject> pointedMark;       // around the cell below the mouse
    engine::Ref<engine::SceneObject> selectedToolMark;  // lies over its button
    engine::Ref<engine::SceneObject> selectedToolDisplay;
    engine::Ref<engine::Label> selectedToolTooltip;
    engine::Ref<engine::Button> undoButton;
    engine::Ref<engine::Button> redoButton;
    engine::Ref<engine::SceneObject> closeButton;
    bool UiAlt = false;  // as if Alt were held
    void SetUiAlt(bool on) { UiAlt = on; }

    // --- the level

    void OpenWindow() override;
    // Its draft: the game goes on playing the file. Another one than before has no history yet.
    void OpenData(match3::LevelData& level);
    // It was changed: that can be undone, and the board shows it.
    void RegisterAction();
    void RaiseGenerators();  // to be called first when cells may have come or gone
    void ReloadField();      // the board alone, and the grid where it has another size now
    void Undo();
    void Redo();

    // --- the grid

    void DestroyGrid();
    void GenerateGrid();
    NewCreator::CreatorSlot& GetSlot(int x, int y) const;
    void UpdateOverlay();
    void UpdateOverlay(int x, int y);
    void Overlay(bool state);  // no: without marks, as players see the board

    // A press, and a pointer that comes to another cell: while it is held, all cells on its way are
    // meant.
    void OnSlotClick(NewCreator::CreatorSlot& slot);
    void OnSlotPointerEntered(NewCreator::CreatorSlot& slot);

    // --- tools

    void SetCellTool(CellTool& tool);
    const CellTool* SelectedTool() const { return selectedTool; }
    // What something does that the mouse points at; by itself again the selected tool.
    void ShowTooltip(const std::string& text = "");

    void ShowCloseButton();

    void EachStep() override;

protected:
    void CreateWindow() override;

private:
    void PaintByKeys();
    void SlotClick(NewCreator::CreatorSlot& slot);
    void Do(BaseAction& action);
    bool Alt() const;
    BaseAction* ActionFor(CellTool& tool) const;
    void UndoButtonsUpdate();
    void ShowStep();  // that was undone, or done again
    void LayGridOverBoard();

    engine::Ref<CellTool> selectedTool;
    FieldUndoPool fieldUndo{127};
    engine::Refs<NewCreator::CreatorSlot> slots;  // column after column, each from the top
    bool hasMarks = true;
    int gridWidth = 0;
    int gridHeight = 0;
    engine::Ref<NewCreator::CreatorSlot> pointed;      // below the mouse
    engine::Ref<NewCreator::CreatorSlot> lastTouched;  // in the drag that goes on
};

}  // namespace tools
