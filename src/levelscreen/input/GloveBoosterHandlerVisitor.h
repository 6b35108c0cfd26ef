/*
 * Declares the glove's visitor, which collects a swap from two taps or a drag and carries it out
 * in two routines, the outer for locks and cost, the inner for the motion.
 */
#pragma once

#include "engine/scene/Routine.h"
#include "levelscreen/input/BoosterHandlerVisitor.h"
#include "levelscreen/input/ChosenCell.h"

namespace levelscreen {

// Lets two neighbours change places, whatever comes of it, without a move.
class GloveBoosterHandlerVisitor : public BoosterHandlerVisitor {
    REFLECTED(BoosterHandlerVisitor)

    void DeselectSelectedSlot() { selected.Forget(); }

    // Otherwise a cell chosen for the glove would stay lit after another visitor has taken over.
    void OnDeactivate() override { DeselectSelectedSlot(); }
    void OnClick(engine::Component& item) override;
    void OnSwap(engine::Component& item, match3::Side side) override;

protected:
    core::BoosterType Kind() const override { return core::BoosterType::Glove; }

private:
    void ApplyGloveBoost(match3::Chip& chip, match3::Side side);
    engine::Routine ApplyGloveBoosterRoutine(engine::Ref<match3::Chip> swapped,
                                             engine::Ref<match3::Chip> target, match3::Side side);
    engine::Routine SwapTwoItemRoutine(engine::Ref<match3::Chip> swapped,
                                       engine::Ref<match3::Chip> target,
                                       engine::Ref<engine::SceneObject> glove, match3::Side side);

    // Its own choice, separate from that of normal play, so neither visitor can finish a swap that
    // the other began.
    ChosenCell selected;
};

}  // namespace levelscreen
