/*
 * Declares the booster that swaps two pieces, which takes both taps and drags and therefore needs
 * a ChosenCell besides the shared booster steps.
 */
#pragma once

#include "engine/scene/Routine.h"
#include "match3/input/BoosterHandlerVisitor.h"
#include "match3/input/ChosenCell.h"

namespace match3 {

// Lets two neighbours change places, whatever comes of it, without a move.
class GloveBoosterHandlerVisitor : public BoosterHandlerVisitor {
    REFLECTED(BoosterHandlerVisitor)

    void DeselectSelectedSlot() { selected.Forget(); }

    // A cell left chosen would otherwise stay highlighted after another handler takes over.
    void OnDeactivate() override { DeselectSelectedSlot(); }
    void OnClick(engine::Component& item) override;
    void OnSwap(engine::Component& item, Side side) override;

protected:
    core::BoosterType Kind() const override { return core::BoosterType::Glove; }

private:
    void ApplyGloveBoost(Chip& chip, Side side);
    // Takes Ref instead of plain references because a piece may vanish while the routine is
    // suspended.
    engine::Routine ApplyGloveBoosterRoutine(engine::Ref<Chip> swapped, engine::Ref<Chip> target,
                                             Side side);
    engine::Routine SwapTwoItemRoutine(engine::Ref<Chip> swapped, engine::Ref<Chip> target,
                                       engine::Ref<engine::SceneObject> glove, Side side);

    ChosenCell selected;
};

}  // namespace match3
