/*
 * Declares the booster that needs a single tap and no chosen cell, so it overrides OnClick and
 * leaves swaps to its base.
 */
#pragma once

#include "engine/scene/Routine.h"
#include "match3/input/BoosterHandlerVisitor.h"

namespace match3 {

// Strikes one cell, without a move.
class HammerBoosterHandlerVisitor : public BoosterHandlerVisitor {
    REFLECTED(BoosterHandlerVisitor)

    void OnClick(engine::Component& item) override;
    bool Strikes() const override { return true; }

protected:
    core::BoosterType Kind() const override { return core::BoosterType::Hammer; }

private:
    // The rainbow is null when the tapped item is another piece.
    engine::Routine ApplyHammerBoosterRoutine(engine::Ref<Slot> slot,
                                              engine::Ref<RainbowChip> rainbow);
};

}  // namespace match3
