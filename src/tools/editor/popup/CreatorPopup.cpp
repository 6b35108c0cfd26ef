#include "tools/editor/popup/CreatorPopup.h"

#include <algorithm>
#include <cstdlib>

#include "engine/base/Fault.h"
#include "engine/base/Format.h"
#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "match3/board/FieldAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "tools/editor/actions/CellAction.h"
#include "tools/editor/actions/IWithoutReload.h"
#include "tools/editor/actions/IWithoutUndo.h"
#include "tools/editor/files/LevelFiles.h"
#include "tools/editor/popup/CreatorFieldAssistant.h"
#include "tools/editor/toolbar/ToolSelectionTool.h"

namespace tools {

using engine::Input;
using match3::Board;
using match3::FieldAssistant;
using NewCreator::CreatorSlot;

constexpr const char* RightButton = "Right Button";
constexpr const char* PaintKey = "Space";

FIELDS(CreatorPopup, inspectPopup, toolBar, slotsRoot, slotTemplate, selectedToolMark,
       selectedToolDisplay, pointedMark, selectedToolTooltip, undoButton, redoButton, closeButton,
       UiAlt)
METHODS(CreatorPopup, Undo, Redo, SetUiAlt, Overlay)

void CreatorPopup::CreateWindow() {
    UIPopupWindow::CreateWindow();
    for (ToolSelectionTool* group : ToolSelectionTool::All()) {
        group->Init(*toolBar);
    }
}

// --- the level

void CreatorPopup::OpenWindow() {
    UIPopupWindow::OpenWindow();
    if (targetData) {
        OpenData(*targetData);
    }
}

void CreatorPopup::OpenData(match3::LevelData& level) {
    match3::LevelData& draft = LevelFiles::DraftOf(level);
    if (targetData != &draft) {
        targetData = &draft;
        fieldUndo.Reset();
        fieldUndo.Add(draft);
        inspectPopup->Init({});  // it may show a cell of the one before
    }
    DestroyGrid();
    try {
        ReloadField();
    } catch (...) {
        engine::ReportFault("The board of the level editor");
        GenerateGrid();
    }
    UndoButtonsUpdate();
}

// The topmost cell of a column, or -1.
static int TopOf(match3::FieldData& level, int x) {
    for (int line = 0; x < level.Width() && line < level.Height(); ++line) {
        if (level.GetCell(x, line).exists) {
            return line;
        }
    }
    return -1;
}

// What makes new pieces stands at the top of each column: another cell there gets it. Where the
// designer has taken it away, there is none to be moved.
void CreatorPopup::RaiseGenerators() {
    match3::FieldData& before = fieldUndo.Shown();
    match3::FieldData& level = targetData->levelData;
    for (int x = 0; x < level.Width(); ++x) {
        const int line = TopOf(level, x), was = TopOf(before, x);
        const bool isClosed = was >= 0 && !before.GetCell(x, was).birth;
        if (line < 0 || line == was || isClosed || level.GetCell(x, line).birth) {
            continue;
        }
        level.GetCell(x, line).birth = true;
        if (line + 1 < level.Height() && level.GetCell(x, line + 1).birth) {
            match3::CellData& below = level.GetCell(x, line + 1);
            below.birth = false;
            std::swap(below.PresetChipSettings, level.GetCell(x, line).PresetChipSettings);
        }
    }
}

void CreatorPopup::RegisterAction() {
    fieldUndo.Add(*targetData);
    UndoButtonsUpdate();
    ReloadField();
}

void CreatorPopup::ReloadField() {
    NewCreator::CreatorFieldAssistant::CreateField(targetData->levelData);
    const Board& board = FieldAssistant::Main();
    if (gridWidth != board.Width() || gridHeight != board.Height()) {
        DestroyGrid();
        GenerateGrid();
    }
    NewCreator::CreatorFieldAssistant::HideRandomChips(!hasMarks);
}

void CreatorPopup::Undo() {
    if (fieldUndo.Undo()) {
        ReloadField();
    }
    ShowStep();
}

void CreatorPopup::Redo() {
    if (fieldUndo.Redo()) {
        ReloadField();
    }
    ShowStep();
}

void CreatorPopup::ShowStep() {
    UndoButtonsUpdate();
    UpdateOverlay();
    inspectPopup->Repaint();
}

void CreatorPopup::UndoButtonsUpdate() {
    undoButton->interactable = fieldUndo.UndoAvailable();
    redoButton->interactable = fieldUndo.RedoAvailable();
}

// --- the grid

// Cells are as large as in their file, and the grid is scaled to the board.
constexpr float CellSize = 100;

void CreatorPopup::DestroyGrid() {
    for (CreatorSlot* slot : slots) {
        slot->Object().Destroy();
    }
    slots.clear();
    gridWidth = gridHeight = 0;
}

void CreatorPopup::GenerateGrid() {
    const Board& board = FieldAssistant::Main();
    gridWidth = board.Width();
    gridHeight = board.Height();
    for (int x = 0; x < gridWidth; ++x) {
        for (int y = 0; y < gridHeight; ++y) {
            auto& slot = slotTemplate->Make(slotsRoot).Need<CreatorSlot>();
            slot.Init(x, y);
            slot.Object().SetName(engine::Format("{0} {1}", x, y));
            slot.Object().SetPosition({CellSize * (x - (gridWidth - 1) / 2.f),
                                       CellSize * ((gridHeight - 1) / 2.f - y), 0});
            slots.emplace_back(&slot);
        }
    }
    LayGridOverBoard();
    UpdateOverlay();
}

// In each step: the window may get another shape, and the board another size.
void CreatorPopup::LayGridOverBoard() {
    const engine::Camera* camera = engine::Camera::Main();
    if (camera && FieldAssistant::HasMain()) {
        const engine::Matrix toScreen =
            camera->ToScreen() * FieldAssistant::Main().Object().ToWorld();
        const float pixels = toScreen.Direction({Board::slotOffset, 0, 0}).Length();
        const float scale = pixels / CellSize / slotsRoot->Parent()->WorldScale().x;
        slotsRoot->SetScale({scale, scale, 1});
        slotsRoot->SetWorldPosition(toScreen.Point({}));
    }
}

CreatorSlot& CreatorPopup::GetSlot(int x, int y) const {
    return *slots.at(static_cast<std::size_t>(x * gridHeight + y));
}

void CreatorPopup::UpdateOverlay() {
    for (const CreatorSlot* slot : slots) {
        UpdateOverlay(slot->x, slot->y);
    }
}

void CreatorPopup::UpdateOverlay(int x, int y) {
    SlotOverlay& marks = *GetSlot(x, y).overlay;
    if (hasMarks) {
        marks.UpdateOverlay(targetData->levelData.GetCell(x, y));
    } else {
        marks.HideAll();
    }
}

void CreatorPopup::Overlay(bool state) {
    hasMarks = state;
    if (!slots.empty()) {
        UpdateOverlay();
        NewCreator::CreatorFieldAssistant::HideRandomChips(!hasMarks);
    }
}

// --- painting

void CreatorPopup::EachStep() {
    if (!IsWindowVisible()) {
        return;
    }
    LayGridOverBoard();
    if (pointed && Input::IsKeyPressed(RightButton)) {
        OnSlotClick(*pointed);
    }
    if (!Input::Focus()) {
        PaintByKeys();
    }
    if (!Input::Main().IsDown() && !Input::IsKeyHeld(RightButton) && !Input::IsKeyHeld(PaintKey)) {
        lastTouched = nullptr;
    }
    pointedMark->SetActive(pointed);
}

// The arrows go from cell to cell, and the space bar paints.
void CreatorPopup::PaintByKeys() {
    constexpr std::tuple<const char*, int, int> Ways[]{
        {"Left", -1, 0}, {"Right", 1, 0}, {"Up", 0, -1}, {"Down", 0, 1}};
    for (auto [key, x, y] : Ways) {
        if (Input::IsKeyPressed(key) && !slots.empty()) {
            const CreatorSlot& from = pointed ? *pointed : GetSlot(0, 0);
            OnSlotPointerEntered(GetSlot(std::clamp(from.x + x, 0, gridWidth - 1),
                                         std::clamp(from.y + y, 0, gridHeight - 1)));
        }
    }
    if (pointed && Input::IsKeyPressed(PaintKey)) {
        OnSlotClick(*pointed);
    }
}

void CreatorPopup::OnSlotClick(CreatorSlot& slot) {
    lastTouched = &slot;
    SlotClick(slot);
}

// A quick hand leaves cells out. The way goes over their sides, never over a corner.
void CreatorPopup::OnSlotPointerEntered(CreatorSlot& slot) {
    pointed = &slot;
    pointedMark->SetPosition(slot.Object().Position());
    if (!lastTouched) {
        return;
    }
    int x = lastTouched->x, y = lastTouched->y;
    const int toX = slot.x, toY = slot.y;
    lastTouched = &slot;
    while (x != toX || y != toY) {
        if (std::abs(toX - x) > std::abs(toY - y)) {
            x += toX > x ? 1 : -1;
        } else {
            y += toY > y ? 1 : -1;
        }
        SlotClick(GetSlot(x, y));
    }
}

bool CreatorPopup::Alt() const {
    return UiAlt || Input::IsKeyHeld("Left Alt") || Input::IsKeyHeld(RightButton);
}

BaseAction* CreatorPopup::ActionFor(CellTool& tool) const {
    if (Input::IsKeyHeld("L")) {
        return tool.BlockAction();
    }
    if (Input::IsKeyHeld("U")) {
        return tool.UnlockAction();
    }
    return Alt() ? tool.AltAction() : tool.MainAction();
}

void CreatorPopup::SlotClick(CreatorSlot& slot) {
    BaseAction* action = selectedTool ? ActionFor(*selectedTool) : nullptr;
    if (!action) {
        return;
    }
    ShowTooltip();
    if (auto* onCell = dynamic_cast<ICellAction*>(action)) {
        onCell->SetTarget(*targetData, slot.x, slot.y);
        Do(*action);
    }
    UpdateOverlay();  // a belt or a burrow ends in other cells too
}

// What is wrong is said where the designer looks.
void CreatorPopup::Do(BaseAction& action) {
    try {
        action.DoAction();
    } catch (const std::exception& error) {
        ShowTooltip(error.what());
        throw;
    }
    if (!dynamic_cast<IWithoutUndo*>(&action)) {
        RaiseGenerators();
        fieldUndo.Add(*targetData);
    }
    if (!dynamic_cast<IWithoutReload*>(&action)) {
        UndoButtonsUpdate();
        ReloadField();
    }
}

// --- tools

void CreatorPopup::SetCellTool(CellTool& tool) {
    if (selectedTool) {
        selectedTool->OnDeselect();
    }
    selectedTool = &tool;
    tool.ShowArt(*selectedToolDisplay);
    selectedToolMark->SetActive(tool.Control());
    selectedToolMark->SetParent(tool.Control(), engine::Keep::LocalPlace);
    ShowTooltip();
}

void CreatorPopup::ShowTooltip(const std::string& text) {
    const bool isSelected = text.empty() && selectedTool;
    selectedToolTooltip->SetText(isSelected ? selectedTool->tooltip : text);
}

void CreatorPopup::ShowCloseButton() {
    closeButton->SetActive(true);
}

}  // namespace tools
