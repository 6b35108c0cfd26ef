/*
 * Declares the hammer's visitor, which needs a single tap and so, unlike the glove, keeps no
 * chosen cell.
 */
#pragma once

#include "engine/scene/Routine.h"
#include "levelscreen/input/BoosterHandlerVisitor.h"

namespace levelscreen {

// Strikes one cell, without a move.
class HammerBoosterHandlerVisitor : public BoosterHandlerVisitor {
    REFLECTED(BoosterHandlerVisitor)

    void OnClick(engine::Component& item) override;
    bool Strikes() const override { return true; }

protected:
    // Also handed to ProcessBooster(), to tell the cell which booster struck it.
    core::BoosterType Kind() const override { return core::BoosterType::Hammer; }

private:
    engine::Routine ApplyHammerBoosterRoutine(engine::Ref<match3::Slot> slot,
                                              engine::Ref<match3::RainbowChip> rainbow);
};

}  // namespace levelscreen
