/*
 * Fills a cell with new pieces whenever it is free. Try leaves early while a full cell is known to
 * be still full, and otherwise starts a piece at most every nine steps of game time. MakePiece
 * asks GenerateManual first; unless that answers true, Generate takes the next preset or, when
 * they are used up, a random piece.
 */
#include "match3/board/SlotGenerator.h"

#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "match3/pieces/ChipCreator.h"

namespace match3 {

FIELDS(SlotGenerator)

constexpr std::int64_t StepsBetweenPieces = 9;
constexpr float HeightAboveCell = 0.2f;

void SlotGenerator::WhenCreated() {
    slot = &Object().Need<Slot>();
    // With the list empty, Generate goes over to random pieces, even where the presets were to
    // loop.
    SessionAssistant::OnShuffle.Add(this, &SlotGenerator::ClearPresetChips);
    SessionAssistant::OnSetBoughtBoosters.Add(this, &SlotGenerator::ClearPresetChips);
    slot->GetBoard().allSlotGenerators.push_back(this);
}

void SlotGenerator::WhenDestroyed() {
    if (slot && slot->HasBoard()) {
        std::erase(slot->GetBoard().allSlotGenerators, this);
    }
}

void SlotGenerator::Try() {
    if (full.IsStillTrue()) {
        return;
    }
    if (!HasRoom()) {
        full.Remember();
        return;
    }
    if (TakesPart() && !Gone() && engine::Time::GameStep() >= lastTry + StepsBetweenPieces) {
        // Set before the piece is made, so a try that brings none waits as well: after one at step
        // 100 the next comes at 109 at the earliest.
        lastTry = engine::Time::GameStep();
        engine::Guard(*this, "MakePiece", [this] { MakePiece(); });
    }
}

void SlotGenerator::MakePiece() {
    if (GenerateManual && GenerateManual(*this)) {
        return;
    }
    if (Chip* chip = Generate()) {
        OnChipGenerated(*chip);
    }
}

bool SlotGenerator::HasRoom() const {
    return !slot->GetChip() && !slot->Has(LockGravity | WaitChip) && !slot->Get(Layer::Block);
}

Chip* SlotGenerator::Generate() {
    engine::Vec3 place = Object().Position() + engine::Vec3(0, HeightAboveCell);
    // With three presets, index 3 goes back to 0 when they loop and otherwise leads to random
    // pieces.
    if (loopPresetChips && presetChipIndex >= static_cast<int>(presetChips.size())) {
        presetChipIndex = 0;
    }
    if (presetChipIndex >= static_cast<int>(presetChips.size())) {
        return FieldAssistant::Main().GetNewRandomChip({*slot, place});
    }
    // The index moves on even if no piece comes of the number, so the next try takes the next
    // preset.
    ChipType type = static_cast<ChipType>(presetChips[presetChipIndex++]);
    Chip* chip = ChipCreator::GetChip(type, place);
    if (chip) {
        slot->SetChip(chip);
    }
    return chip;
}

}  // namespace match3
