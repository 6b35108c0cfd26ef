#include "engine/base/Format.h"
#include "engine/scene/World.h"
#include "match3/board/Board.h"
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
    chipFolder = &world.Create("Chips", slotFolder);
    field = Field(fieldData.Width(), fieldData.Height());
    Grow();
}

void Board::Clear() {
    if (slotFolder) {
        slotFolder->DestroyNow();
    }
    field = Field();
    scrolled = part = 0;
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
    for (Slot* slot : std::vector<Slot*>(allSlots)) {
        slot->ReInitialize();
    }
    CreationStep::RunAll();
    for (Slot* slot : allSlots) {
        Chip* chip = slot->GetChip();
        if (chip && !slot->AlreadyGenerated) {
            chip->SettleAtOnce();
        }
        slot->AlreadyGenerated = true;
    }
}

void Board::GenerateSlot(int x, int y) {
    Slot* slot = ContentAssistant::GetItem<Slot>("SlotEmpty", PlaceInside(x, y), slotFolder);
    if (!slot) {
        return;
    }
    slot->SetCell({x, y});
    slot->part = part;
    field.SetSlot(x, y, slot);

    const CellData& cell = GetCell(*slot);
    SlotGenerator* generator = slot->Generator();
    if (!cell.birth) {
        generator->Remove();
        return;
    }
    generator->presetChips = cell.PresetChipSettings.presetChips;
    generator->loopPresetChips = cell.PresetChipSettings.loop;
}

// What leaves takes its piece along, and makes no new ones.
std::vector<engine::Ref<Slot>> Board::Shift(const std::vector<CellData>& column, int newPart) {
    for (std::size_t line = 0; line < fieldData.lines.size(); ++line) {
        std::vector<CellData>& cells = fieldData.lines[line].cells;
        cells.erase(cells.begin());
        cells.push_back(line < column.size() ? column[line] : CellData());
    }
    std::vector<engine::Ref<Slot>> left;
    for (Slot* slot : field.Shift()) {
        left.emplace_back(slot);
        std::erase(allSlots, slot);
        if (Chip* chip = slot->GetChip()) {
            chip->Object().SetParent(&slot->Object());
        }
        if (slot->Generator()) {
            slot->Generator()->Remove();
        }
    }
    for (Slot* slot : allSlots) {
        slot->SetCell({slot->x - 1, slot->y});
    }
    part = newPart;
    ++scrolled;
    BoardChanges::Note();
    return left;
}

}  // namespace match3
