#pragma once

#include "match3/pieces/ChargedChip.h"

namespace match3 {

// A box with a rocket in it. Whatever hits it lights the rocket, which flies to what the goals need
// most, and the next one stands ready.
class FireworkBox : public ChargedChip {
    REFLECTED(ChargedChip)

    float flyDuration = 1;  // seconds

protected:
    void ShowCharge(int) override {}
    engine::Routine ShotRoutine() override;
};

}  // namespace match3
