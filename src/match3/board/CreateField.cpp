#include "engine/base/Format.h"
#include "engine/scene/World.h"
#include "match3/board/ChipPatterns.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/SlotGenerator.h"
#include "match3/levels/ChipSet.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// The old board goes first and at once: its pieces take themselves off the counters, and those must
// not be the new ones.
void FieldAssistant::CreateField(FieldData& data) {
    ChangedItemsInfo.clear();
    RemoveField();
    field = Field(data.Width(), data.Height());
    fieldData = &data;
    SessionAssistant::Reset();
    OnStartCreateField();
    ChooseChipset();
    GenerateSlots();
    CreateChips();
}

void FieldAssistant::RemoveField() {
    if (slotFolder) {
        slotFolder->DestroyNow();
    }
    field = Field();
    BoardChanges::Note();
}

void FieldAssistant::ChooseChipset() {
    PatternSettings pattern = ChipPatterns::Choose(*fieldData);
    ChipSet::SetChipset(
        ChipPatterns::MakeChipset(pattern.chipset.version, pattern.chipset.fruitlist));
    RainbowTarget = pattern.rainbowProbability;
    fieldData->capacity = pattern.capacity;
}

void FieldAssistant::GenerateSlots() {
    engine::World& world = engine::World::Current();
    slotFolder = &world.Create("Slots", &Object());
    chipFolder = &world.Create("Chips", slotFolder);
    for (int x = 0; x < Width(); ++x) {
        for (int y = 0; y < Height(); ++y) {
            const CellData& cell = GetCell(x, Height() - 1 - y);
            if (cell.exists || cell.water) {
                GenerateSlot(x, y);
            }
        }
    }
    for (Slot* slot : std::vector<Slot*>(allSlots)) {
        slot->Initialize();
    }
}

void FieldAssistant::GenerateSlot(int x, int y) {
    Slot* slot = ContentAssistant::GetItem<Slot>("SlotEmpty", PlaceOf(x, y), slotFolder);
    if (!slot) {
        return;
    }
    slot->Object().SetName(engine::Format("Slot_{0}x{1}", x, y));
    slot->x = x;
    slot->y = y;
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

// Pieces that are there from the beginning haven't fallen: they may match at once.
void FieldAssistant::CreateChips() {
    CreationStep::RunAll();
    for (Slot* slot : allSlots) {
        Chip* chip = slot->GetChip();
        if (chip && !slot->AlreadyGenerated) {
            chip->SettleAtOnce();
        }
        slot->AlreadyGenerated = true;
    }
}

}  // namespace match3
