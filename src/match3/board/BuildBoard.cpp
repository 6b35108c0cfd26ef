/*
 * Makes a board's slots and pieces from its level data, and moves the board on by a column. Build
 * clears everything and lets Grow make the slots, which the creation steps then fill. Shift drops
 * the leftmost column of the data and takes in a new one, but makes no slots for it: that is left
 * to Grow, which skips places that have one. Slots that were pushed out live on in cellsLeft, with
 * a negative x.
 */
#include <algorithm>

#include "engine/base/Format.h"
#include "engine/scene/World.h"
#include "match3/board/Board.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/Slot.h"
#include "match3/board/SlotGenerator.h"
#include "match3/pieces/Chip.h"

// How a board comes to be, and how it goes on.

namespace match3 {

void Board::Build() {
    Clear();
    engine::World& world = engine::World::Current();
    slotFolder = &world.Create("Slots", &Object());
    // The pieces' folder hangs below that of the slots, so Clear has only one to destroy.
    chipFolder = &world.Create("Chips", slotFolder);
    field = Field(fieldData.Width(), fieldData.Height());
    freeCells.Reset(field);
    Grow();
}

void Board::Clear() {
    if (slotFolder) {
        slotFolder->DestroyNow();
    }
    field = Field();
    freeCells.Reset(field);
    cellsLeft.clear();
    scrolled = part = 0;
    Object().SetPosition({});
    Object().SetActive(true);  // it may have waited for other parts of its level
    BoardChanges::Note();
}

// Pieces that are there from the beginning haven't fallen: they may match at once.
void Board::Grow() {
    for (int x = 0; x < Width(); ++x) {
        for (int y = 0; y < Height(); ++y) {
            const CellData& cell = GetCell(x, Height() - 1 - y);
            if ((cell.exists || cell.water) && !GetSlot(x, y)) {
                GenerateSlot(x, y);
            }
        }
    }
    freeCells.Reset(field);
    // The walk goes over a copy, so it stays valid if a slot's setup changes allSlots.
    for (Slot* slot : std::vector<Slot*>(allSlots)) {
        slot->ReInitialize();
    }
    CreationStep::RunAll();
    for (Slot* slot : allSlots) {
        Chip* chip = slot->GetChip();
        if (chip && !slot->AlreadyGenerated) {
            chip->SettleAtOnce();
        }
        // Set only after the steps have run: GenerateChips tells by it which slots are still to be
        // filled.
        slot->AlreadyGenerated = true;
    }
}

void Board::GenerateSlot(int x, int y) {
    Slot* slot =
        ContentAssistant::GetItem<Slot>(Constants::EMPTY_SLOT, PlaceInside(x, y), slotFolder);
    if (!slot) {
        return;
    }
    slot->SetCell({x, y});
    slot->part = part;
    field.SetSlot(x, y, slot);

    const CellData& cell = GetCell(*slot);
    SlotGenerator* generator = slot->Generator();
    if (!cell.birth || cell.sG.enabled) {  // the special one takes its place
        generator->Remove();
        return;
    }
    generator->presetChips = cell.PresetChipSettings.presetChips;
    generator->loopPresetChips = cell.PresetChipSettings.loop;
}

// What leaves takes its piece along, and makes no new ones.
void Board::Shift(const std::vector<CellData>& column, int newPart) {
    for (std::size_t line = 0; line < fieldData.lines.size(); ++line) {
        std::vector<CellData>& cells = fieldData.lines[line].cells;
        cells.erase(cells.begin());
        // The width stays as it was; a line that the column doesn't reach gets a default cell.
        cells.push_back(line < column.size() ? column[line] : CellData());
    }
    for (Slot* slot : field.Shift()) {
        cellsLeft.emplace_back(slot);
        std::erase(allSlots, slot);
        if (slot->Generator()) {
            slot->Generator()->Remove();
        }
    }
    // Those that left move too: what was at x 0 is now at -1, and at -2 after the next shift.
    for (const std::vector<Slot*>& cells : {allSlots, CellsLeft()}) {
        for (Slot* slot : cells) {
            slot->SetCell({slot->x - 1, slot->y});
        }
    }
    freeCells.Reset(field);
    part = newPart;
    ++scrolled;
    BoardChanges::Note();
}

std::vector<Slot*> Board::CellsLeft() const {
    std::vector<Slot*> cells(cellsLeft.begin(), cellsLeft.end());
    std::erase(cells, nullptr);
    return cells;
}

// Cells that left are searched first, as the field no longer holds them. Both slots must have the
// same parent, so gathered ones find each other but none of those that stay.
Slot* Board::Beside(const Slot& slot, Cell way) const {
    const Cell cell = slot.GetCell() + way;
    auto left = std::ranges::find_if(
        cellsLeft, [cell](const Slot* one) { return one && one->GetCell() == cell; });
    Slot* other = left == cellsLeft.end() ? GetSlot(cell) : left->Get();
    return other && other->Object().Parent() == slot.Object().Parent() ? other : nullptr;
}

engine::SceneObject& Board::Gather(const std::vector<Slot*>& cells) {
    engine::SceneObject& gathered = engine::World::Current().Create("Moving", slotFolder);
    for (Slot* slot : cells) {
        slot->Object().SetParent(&gathered, engine::Keep::LocalPlace);
        if (Chip* chip = slot->GetChip()) {
            chip->Object().SetParent(&gathered, engine::Keep::LocalPlace);
        }
    }
    return gathered;
}

void Board::PutBack(engine::SceneObject& gathered) {
    while (!gathered.Children().empty()) {
        // The first one each time: a new parent takes it out of this list, which is what ends the
        // loop.
        engine::SceneObject& one = *gathered.Children()[0];
        one.SetParent(one.Get<Slot>() ? slotFolder : chipFolder, engine::Keep::LocalPlace);
    }
    gathered.Destroy();
}

}  // namespace match3
