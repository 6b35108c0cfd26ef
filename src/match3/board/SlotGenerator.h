#pragma once

#include <functional>
#include <vector>

#include "engine/scene/Component.h"
#include "match3/board/BoardChanges.h"

namespace match3 {

class Chip;
class Slot;

// Makes a new piece each time its cell is free: first those that the level names, then what the
// chip set draws. Cells where no pieces begin have none.
class SlotGenerator : public engine::Component {
    REFLECTED(engine::Component)

    Slot& GetSlot() const { return *slot; }

    // The pieces of the level, by their numbers in ChipType.
    std::vector<int> presetChips;
    bool loopPresetChips = false;
    int presetChipIndex = 0;
    void ClearPresetChips() { presetChips.clear(); }

    // A mechanic that makes the piece itself, or lets none come, answers true.
    std::function<bool(SlotGenerator&)> GenerateManual;
    // Of all generators: where a board goes on, new ones come with its new cells.
    static inline engine::Event<Chip&> OnChipGenerated;

    void WhenCreated() override;
    void WhenDestroyed() override;

    // In each step in which pieces may fall.
    void Try();

private:
    bool HasRoom() const;
    void MakePiece();
    Chip* Generate();

    Slot* slot = nullptr;
    std::int64_t lastTry = -1000;  // the step of game time
    LastLook full;                 // no piece has room
};

}  // namespace match3
