#pragma once

#include <vector>

#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

class Chip;

// Clears away what boxes of fruit have thrown and what found no cell.
class FruitBoxMiniLogic : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)

    void Initialize(const FieldData& data) override;
    void ResetAll() override;
    bool IsComplete() const override { return true; }  // no level waits for it

    void AddChip(Chip& chip) { allFruitBoxChips.emplace_back(&chip); }

private:
    engine::Routine CheckChipsList();

    std::vector<engine::Ref<Chip>> allFruitBoxChips;  // since the last move
};

}  // namespace match3
