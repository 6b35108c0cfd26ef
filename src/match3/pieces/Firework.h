#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// A bunch of rockets that matches as fruit of its colour. When it goes off they fly to what the
// level's goals still need.
class Firework : public Chip {
    REFLECTED(Chip)

    void Initialize(const CellData* cell) override;
    void DestroyChip(Notify) override;

private:
    using Cells = std::vector<engine::Ref<Slot>>;

    engine::Routine DestroyChipFunction();
    engine::Routine Rocket(engine::Ref<Slot> target, float seconds);
    static Cells ChooseTargets();
};

}  // namespace match3
