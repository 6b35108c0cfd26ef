#pragma once

#include "match3/pieces/ChargedChip.h"

namespace match3 {

// A box with a rocket in it. Whatever hits it lights a rocket, which flies to what the goals need
// most, while the next one rises.
class FireworkBox : public ChargedChip {
    REFLECTED(ChargedChip)

    float flyDuration = 1;  // seconds

    FireworkBox() { keepsHits = true; }

protected:
    void ShowCharge(int) override {}
    engine::Routine ShotRoutine() override;

private:
    engine::Routine Launch(engine::Ref<Slot> target);
};

}  // namespace match3
